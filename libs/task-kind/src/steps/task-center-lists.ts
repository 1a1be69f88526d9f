import type { ITask } from '@mobile/ondra-br-common-components';

/**
 * The task center's lists of open tasks. For some users, a live connection to the service keeps them up to date. The
 * task center joins them here, so that steps and answers can compare a task with them, and tell them what has become of
 * it.
 */
export interface TaskCenterLists {
  /** Undefined for a task that is in no list, and without a live connection that keeps the lists' copy up to date. */
  find(task: ITask): ITask | undefined;
  /**
   * The last copy of a task, open or closed, that came over the live connection or was written by this phone. Only if
   * that was after a call to the service or shortly before: the service's search lags behind, and may miss that
   * copy.
   * @param asked when the call began, in milliseconds
   */
  findNewerCopy(task: Pick<ITask, 'store' | 'hash'>, asked: number): ITask | undefined;
  /**
   * Puts copies that were just read or written into the lists. Without a live connection they would not hear of them.
   */
  put(...records: ITask[]): void;
  /** Reloads all tasks, unless a live connection tells of changes. */
  refresh(): void;
}

const NOWHERE: TaskCenterLists = {
  find: () => undefined,
  findNewerCopy: () => undefined,
  put: () => {},
  refresh: () => {},
};

let joined = NOWHERE;

export const taskCenterLists = (): TaskCenterLists => joined;

/** For the task center alone. Gives the function that takes its lists away again. */
export function registerTaskCenterLists(lists: TaskCenterLists): () => void {
  joined = lists;
  return () => {
    if (joined === lists) joined = NOWHERE;
  };
}
