import { useRefreshed } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import {
  FILTER_GROUPS,
  fetchTasks,
  type ListRules,
  type ProductLookup,
  TASK_KINDS,
  useCurrentArea,
  useLiveTask,
  useStableValue,
  useTaskList,
  useTaskProduct,
} from '@mobile/task-kind';
import { useCallback, useMemo, useState } from 'react';
import { isInGroup, type SelectedSection } from '../sections/organize';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { AREAS } from './areas';

const RULES: ListRules = { filters: [FILTER_GROUPS.brand, FILTER_GROUPS.sector] };
/** No page shows the brigade (`brigada`), but these look-ups have always asked for it. */
const LOOKUP: ProductLookup = { request: { brigada: true }, reasonFrom: 'sku' };
const NO_TASKS: IWholesaleAdjustment[] = [];

/** What the pages of this module share: the list of the current area with its filters, and the open task. */
export function useAEAState() {
  const { store, handleAnalytics } = useProfile();
  const { taskCenter, tasksMissing } = useTasks();
  const area = useCurrentArea(AREAS);
  const missing = area.bucket && tasksMissing; // the tool's tasks have no bucket
  // While `missing` is set, the task center may still hold the tasks of another store.
  const tasks = (area.bucket && !missing && taskCenter?.[area.bucket]?.tasks) || NO_TASKS;

  const list = useTaskList<IWholesaleAdjustment>(tasks, RULES, TASK_KINDS.aea.defaultOrder);
  const { filteredTasks: foundTasks, selectedSection, setSelectedSection } = list;
  const [group, setGroup] = useState<Omit<SelectedSection, 'description'>>();
  // Within a section, only the tasks of the chosen origin and adjustment list are shown.
  const filteredTasks = useMemo(
    () =>
      selectedSection && group ? foundTasks.filter((task) => isInGroup(task, group)) : foundTasks,
    [foundTasks, selectedSection, group],
  );
  const setOrigin = useCallback((origin?: string) => setGroup(origin ? { origin } : undefined), []);
  const selectSection = useCallback(
    ({ description, ...group }: SelectedSection) => {
      setGroup(group);
      setSelectedSection(description);
    },
    [setSelectedSection],
  );

  const liveTask = useLiveTask(tasks);
  // The task center doesn't have the tool's tasks: an open one is refreshed here. `fetchTasks` has its own `readFrom`.
  const toolTask = area.bucket ? undefined : liveTask.selectTask;
  const refreshedTask = useRefreshed(toolTask, async (_, task) => {
    const [latest] = await fetchTasks<IWholesaleAdjustment>([task]);
    return latest;
  });
  const selectTask = refreshedTask ?? liveTask.selectTask;
  const lookup = useTaskProduct(selectTask, store?.Loja, LOOKUP);
  return useStableValue({
    store,
    handleAnalytics,
    area,
    tasksMissing: missing,
    ...list,
    filteredTasks,
    /** The origin whose card was chosen on the first page. */
    origin: group?.origin,
    setOrigin,
    selectSection,
    selectTask,
    setSelectTask: liveTask.setSelectTask,
    product: lookup.product,
    productLoading: lookup.isLoading,
    loadProduct: lookup.load,
  });
}

export type WholesaleAdjustments = ReturnType<typeof useAEAState>;
