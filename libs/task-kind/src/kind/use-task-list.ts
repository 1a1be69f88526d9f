import { useRerenderOnWake } from '@mobile/feature-kit';
import { type ITask, initialTaskFilter } from '@mobile/ondra-br-common-components';
import { useMemo, useState } from 'react';
import { arrangeTasks, type ListRules } from '../rules/arrange-tasks';
import { DEFAULT_SECTION_ORDER } from '../task-kinds';
import { useStableValue } from './use-stable-value';

const NONE: never[] = [];

/**
 * What the user has chosen on the way through a kind's lists (filter, orders, channel and section), and what the lists
 * show for it.
 * @param found the kind's tasks; while undefined, the lists stay as they are
 * @param defaultOrder how the tasks are ordered until the user chooses
 */
export function useTaskList<Task extends ITask>(
  found: Task[] | undefined,
  rules: ListRules,
  defaultOrder: string,
) {
  const tasks = useStableValue(found) ?? NONE;
  const [filter, setFilter] = useState(initialTaskFilter);
  const [sectionOrder, setSectionOrder] = useState<string>(DEFAULT_SECTION_ORDER);
  const [taskOrderBy, setTaskOrderBy] = useState(defaultOrder);
  const [channel, setSelectedEcommerce] = useState<string>();
  const [section, setSelectedSection] = useState<string>();

  const woken = useRerenderOnWake();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a filter by days lets other tasks pass tomorrow
  const arranged = useMemo(
    () => arrangeTasks(tasks, { filter, sectionOrder, taskOrderBy, channel, section }, rules),
    [woken, tasks, filter, sectionOrder, taskOrderBy, channel, section, rules],
  );
  return {
    ...arranged,
    defaultOrder,
    filter,
    setFilter,
    sectionOrder,
    setSectionOrder,
    taskOrderBy,
    setTaskOrderBy,
    setSelectedEcommerce,
    setSelectedSection,
  };
}
