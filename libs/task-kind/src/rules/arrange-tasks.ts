import type { ITask, ITaskFilter } from '@mobile/ondra-br-common-components';
import type { OrderKey } from '../task-kinds';
import type { FilterGroup } from './filter-groups';
import {
  buildOptions,
  countOptions,
  type FilterCounts,
  type FilterOptions,
  passesFilter,
} from './filter-tasks';
import { readProp } from './read-prop';
import { groupByProp, type ITaskSection, sortSections } from './sections';
import { sortTasks } from './sort-tasks';

/** What the user has chosen on the way through the lists. A level that is still to be chosen is absent. */
export interface ListChoice {
  filter: ITaskFilter;
  sectionOrder: string;
  taskOrderBy: string;
  channel?: string;
  section?: string;
}

/** How the lists of one kind differ from others. */
export interface ListRules {
  filters: FilterGroup[];
  /** The user chooses an online channel before the section. */
  hasChannels?: boolean;
  /** Used if the app doesn't know the chosen order. */
  fallbackOrder?: OrderKey;
  /** Tasks stay in the order of the task center, whatever order is chosen. */
  keepsOrder?: boolean;
}

interface ArrangedTasks<Task extends ITask> {
  /** The channels with all their tasks, whatever is filtered. */
  ecommerces: ITaskSection[];
  selectedEcommerce?: ITaskSection;
  sections: ITaskSection[];
  selectedSection?: ITaskSection;
  filteredTasks: Task[];
  /** What the filter page offers. */
  listForFilter: FilterOptions;
  /** How many options are chosen in each filter. */
  countFilters: FilterCounts;
}

const sectionOf = (description: string | undefined, { length: count }: ITask[]) =>
  description === undefined ? undefined : { description, count };

/**
 * What the lists of a kind and its filter page show. The user goes from the channels, if the kind has them, to the
 * sections of one channel, and on to the tasks of one section. Each list holds what the choices before it and the
 * filter leave. Never filtered are the channels, the chosen section's count and the filter page's options: the last two
 * are about the whole section, in all channels.
 */
export function arrangeTasks<Task extends ITask>(
  tasks: Task[],
  { filter, sectionOrder, taskOrderBy, channel, section }: ListChoice,
  { filters, hasChannels, fallbackOrder, keepsOrder }: ListRules,
): ArrangedTasks<Task> {
  const isInChannel = (task: Task) =>
    !hasChannels || channel === undefined || readProp(task, 'channel') === channel;
  const isInSection = (task: Task) =>
    section === undefined || readProp(task, 'section') === section;

  const ofChannel = tasks.filter(isInChannel);
  // While the channel is still to be chosen, nothing is filtered.
  const isChannelMissing = hasChannels && channel === undefined;
  const passing = isChannelMissing
    ? tasks
    : ofChannel.filter((task) => passesFilter(task, filter, filters));
  const listed = passing.filter(isInSection);

  const wholeSection = tasks.filter(isInSection);
  const listForFilter = buildOptions(wholeSection, filters);
  return {
    ecommerces: hasChannels ? sortSections(groupByProp(tasks, 'channel'), sectionOrder) : [],
    selectedEcommerce: sectionOf(channel, ofChannel),
    sections: sortSections(groupByProp(passing, 'section'), sectionOrder),
    selectedSection: sectionOf(section, wholeSection),
    filteredTasks: keepsOrder ? listed : sortTasks(listed, taskOrderBy, fallbackOrder),
    listForFilter,
    countFilters: countOptions(filter, listForFilter),
  };
}
