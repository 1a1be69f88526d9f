import { initialTaskFilter } from '@mobile/ondra-br-common-components';
import { DEFAULT_SECTION_ORDER } from '@mobile/task-kind';
import { createContext, type ReactNode, useContext, useState } from 'react';
import type { IValues } from '../kinds/filter-options';
import type { ISummaryTask } from '../kinds/summary-task';
import type { IDrillDown } from '../pipelines/match';
import { useSummary } from './use-summary';

const NO_KIND: IDrillDown & { activeTask?: ISummaryTask } = { activeType: '' };

/** How far the user has gone down from all tasks to one, and how the lists on the way are filtered and ordered. */
function useDrillDown() {
  /** The chosen kind, then also a section of it, and at last one task. */
  const [currentTask, setCurrentTask] = useState(NO_KIND);
  const [filter, setFilter] = useState(initialTaskFilter);
  /** What the filter page offered last. It begins with that the next time. */
  const [filterValues, setFilterValues] = useState<IValues>();
  /** The orders of the list of sections, and of the list of one section's tasks. */
  const [sectionOrder, setSectionOrder] = useState<string>(DEFAULT_SECTION_ORDER);
  const [taskOrderBy, setTaskOrderBy] = useState('createdAsc');
  return {
    currentTask,
    setCurrentTask,
    filter,
    setFilter,
    filterValues,
    setFilterValues,
    sectionOrder,
    setSectionOrder,
    taskOrderBy,
    setTaskOrderBy,
  };
}

type Resume = ReturnType<typeof useSummary> & ReturnType<typeof useDrillDown>;

const ResumeContext = createContext({} as Resume);

export function ResumeProvider({ children }: { children: ReactNode }) {
  const summary = useSummary();
  const drillDown = useDrillDown();
  return <ResumeContext value={{ ...summary, ...drillDown }}>{children}</ResumeContext>;
}

export const useResume = () => useContext(ResumeContext);

/**
 * The stores that were chosen when the page opened. New rights load the summary again, but not a list that somebody is
 * reading.
 */
export function useChosenStores(): string[] {
  const { activesOrg } = useResume();
  const [stores] = useState(activesOrg?.stores ?? []);
  return stores;
}
