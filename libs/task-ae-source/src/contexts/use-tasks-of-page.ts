import { useTasks } from '@mobile/task-center-source';
import type { MissingTasks } from '@mobile/task-kind';
import { useState } from 'react';
import { useLocation } from 'react-router-dom';
import type { IStockAdjustment } from '../stock-adjustment';
import { getListSource, type ListSource } from './list-source';

interface TasksOfPage {
  source?: ListSource;
  /** The live tasks of the task center. Absent for the management view, which loads its own. */
  taskCenterTasks?: IStockAdjustment[];
  /** Absent once the tasks are there. */
  missing?: MissingTasks;
}

const NO_TASKS: IStockAdjustment[] = [];

/** The live tasks of the list that is open, or that led to the open page. */
export function useTasksOfPage(): TasksOfPage {
  const { taskCenter, tasksMissing: missing } = useTasks();
  const { pathname } = useLocation();
  const [source, setSource] = useState<ListSource>();
  const current = getListSource(pathname) ?? source;
  if (current !== source) setSource(current);
  if (!current || current === 'management') return { source: current };
  // Until this store's tasks are there, the task center may hold those of another.
  const taskCenterTasks = missing ? NO_TASKS : (taskCenter?.[current]?.tasks ?? NO_TASKS);
  return { source: current, taskCenterTasks, missing };
}
