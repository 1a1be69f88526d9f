import { useProfile } from '@mobile/my-profile-source';
import type { TaskProduct } from '@mobile/ondra-br-common-components';
import {
  type ListRules,
  TASK_KINDS,
  useLiveTask,
  useStableValue,
  useTaskList,
} from '@mobile/task-kind';
import { useMemo, useState } from 'react';
import { usePdfReport } from '../report/use-pdf-report';
import type { IStockAdjustment } from '../stock-adjustment';
import { FILTERS } from '../workflow/filters';
import { groupByTab } from '../workflow/group-by-tab';
import { LIST_OF_TAB, type ListType } from './list-type';
import { useManagedTasks } from './use-managed-tasks';
import { useTasksOfPage } from './use-tasks-of-page';

const RULES: ListRules = { filters: FILTERS };
/** The manager approves in the order in which the tasks came. */
const APPROVAL_RULES: ListRules = { filters: FILTERS, keepsOrder: true };

const NO_TASKS: IStockAdjustment[] = [];

/** All that the screens of stock adjustment share, for as long as the user is among them. */
export function useStockAdjustState() {
  const { store, handleAnalytics } = useProfile();
  const { source, taskCenterTasks, missing } = useTasksOfPage();
  const managed = useManagedTasks(source === 'management');
  const tasks = taskCenterTasks ?? managed.tasks ?? NO_TASKS;
  const list = useTaskList(
    tasks,
    source === 'ae-approvals' ? APPROVAL_RULES : RULES,
    TASK_KINDS.ae.defaultOrder,
  );
  const { filteredTasks } = list;
  const typedFilteredTasks = useMemo(() => groupByTab(filteredTasks), [filteredTasks]);
  const [typeToFilter, setTypeToFilter] = useState<ListType>('pending');
  const [product, setProduct] = useState<TaskProduct>();
  const { selectTask, setSelectTask } = useLiveTask(tasks);

  return useStableValue({
    store,
    handleAnalytics,
    tasks,
    /** Only for the management view: all other lists come from the task center. */
    setTasks: managed.setTasks,
    tasksMissing: missing ?? managed.missing,
    ...list,
    /** The lists of the tabs. The open tab is `typeToFilter`: `rin` shows the list `negative`. */
    typedFilteredTasks,
    typeToFilter,
    tasksOfOpenTab: typedFilteredTasks[LIST_OF_TAB[typeToFilter]],
    setTypeToFilter,
    selectTask,
    setSelectTask,
    /** On the page of an alert about negative stock: its product. */
    product,
    setProduct,
    /** The management view's first and last day, as ISO texts. */
    intervalReport: managed.days,
    /** Chooses other days, and loads their tasks. */
    setIntervalReport: managed.selectDays,
    /** Makes a PDF of the listed tasks, despite its name. */
    generateExcelReport: usePdfReport(filteredTasks),
  });
}

export type StockAdjust = ReturnType<typeof useStockAdjustState>;
