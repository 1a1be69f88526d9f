import type { ITask } from '@mobile/ondra-br-common-components';

/**
 * The lists of open tasks that the task center keeps for the whole app. It joins them here, so that steps and answers
 * can compare a task with them, and tell them what has become of it.
 */
export interface LiveLists {
  /**
   * The lists' copy of a task, if a live line makes sure that it is up to date. Undefined without one, and for a task
   * that is in no list.
   */
  find(task: ITask): ITask | undefined;
  /**
   * The task as the live line or this phone has told of it, if that was shortly before a question to the service or
   * since: its search lags behind, and may not know that yet. Closed tasks are told of, too.
   * @param asked when the question was asked, in milliseconds
   */
  findNews(task: Pick<ITask, 'store' | 'hash'>, asked: number): ITask | undefined;
  /** Puts copies that were just read or written into the lists. Without a live line they would not hear of them. */
  put(...records: ITask[]): void;
  /** Loads all tasks anew, unless a live line tells of changes. */
  refresh(): void;
}

const NOWHERE: LiveLists = {
  find: () => undefined,
  findNews: () => undefined,
  put: () => {},
  refresh: () => {},
};

let joined = NOWHERE;

export const liveLists = (): LiveLists => joined;

/** For the task center alone. Gives the function that ends it. */
export function joinLiveLists(lists: LiveLists): () => void {
  joined = lists;
  return () => {
    if (joined === lists) joined = NOWHERE;
  };
}
