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

/** What the user chose on the way through the lists. Absent levels are still open. */
export interface ListChoice {
  filter: ITaskFilter;
  sectionOrder: string;
  taskOrderBy: string;
  channel?: string;
  section?: string;
}

export interface ListRules {
  filters: FilterGroup[];
  /** A channel comes before the sections; until one is chosen, nothing is filtered. */
  hasChannels?: boolean;
  /** What an unknown task order acts as. */
  otherwise?: OrderKey;
  /** Tasks stay as the bucket has them, whatever order is chosen. */
  keepsOrder?: boolean;
}

export interface ArrangedTasks<Task extends ITask> {
  /** The channels, never filtered. */
  ecommerces: ITaskSection[];
  selectedEcommerce?: ITaskSection;
  sections: ITaskSection[];
  selectedSection?: ITaskSection;
  filteredTasks: Task[];
  listForFilter: FilterOptions;
  countFilters: FilterCounts;
}

const chosen = (description: string | undefined, { length: count }: ITask[]) =>
  description === undefined ? undefined : { description, count };

/** All that a kind's lists and its filter page show of its tasks. */
export function arrangeTasks<Task extends ITask>(
  tasks: Task[],
  { filter, sectionOrder, taskOrderBy, channel, section }: ListChoice,
  { filters, hasChannels, otherwise, keepsOrder }: ListRules,
): ArrangedTasks<Task> {
  const ofChannel =
    hasChannels && channel !== undefined
      ? tasks.filter((task) => readProp(task, 'channel') === channel)
      : tasks;
  const isOpen = hasChannels && channel === undefined;
  const passing = isOpen ? tasks : ofChannel.filter((task) => passesFilter(task, filter, filters));
  const ofSection = (list: Task[]) =>
    section === undefined ? list : list.filter((task) => readProp(task, 'section') === section);
  const offered = ofSection(tasks);
  const shown = ofSection(passing);
  const listForFilter = buildOptions(offered, filters);
  return {
    ecommerces: hasChannels ? sortSections(groupByProp(tasks, 'channel'), sectionOrder) : [],
    selectedEcommerce: chosen(channel, ofChannel),
    sections: sortSections(groupByProp(passing, 'section'), sectionOrder),
    selectedSection: chosen(section, offered),
    filteredTasks: keepsOrder ? shown : sortTasks(shown, taskOrderBy, otherwise),
    listForFilter,
    countFilters: countOptions(filter, listForFilter),
  };
}
