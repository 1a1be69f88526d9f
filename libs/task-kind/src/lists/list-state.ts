import type { ISelectedStore } from '@mobile/ondra-br-common-components';
import type { useTaskList } from '../kind/use-task-list';
import type { MissingTasks } from './missing-tasks';

/** What the lists of a kind and their filter page need to know. */
export type ListState = ReturnType<typeof useTaskList> & {
  store?: ISelectedStore | null;
  handleAnalytics(event: string, params?: Record<string, unknown>): void;
  /** Absent once the tasks are there. */
  tasksMissing?: MissingTasks;
};

export interface ListPageProps {
  title: string;
  subtitle: string;
  /** The pages that the list leads to are below. */
  path: string;
  /** `/filter` below `path` if missing. */
  filterPath?: string;
  /** What the names of its analytics events begin with. */
  eventPrefix: string;
}
