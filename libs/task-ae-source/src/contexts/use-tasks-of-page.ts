import { useTasks } from '@mobile/task-center-source';
import { useState } from 'react';
import { useLocation } from 'react-router-dom';
import type { IStockAdjustment } from '../stock-adjustment';
import { type ListSource, listSourceOf } from './list-source';

interface TasksOfPage {
  source?: ListSource;
  /** Absent where the tasks are no live ones. */
  bucket?: IStockAdjustment[];
  /** Whether the task center still asks what there is to do. */
  isLoading?: boolean;
}

const NONE: IStockAdjustment[] = [];

/** The live tasks of the list that is open, or that led to the open page. */
export function useTasksOfPage(): TasksOfPage {
  const { taskCenter, loadingAll: isLoading } = useTasks();
  const { pathname } = useLocation();
  const [source, setSource] = useState<ListSource>();
  const now = listSourceOf(pathname) ?? source;
  if (now !== source) setSource(now);
  if (!now || now === 'management') return { source: now };
  return { source: now, bucket: taskCenter?.[now]?.tasks ?? NONE, isLoading };
}
