import type { ITask } from '@mobile/ondra-br-common-components';

/** The open tasks that the app holds for its lists. */
export interface LiveLists {
  /** The task as it is now. Nothing while nobody tells of changes, and of a task that is in no list. */
  find(task: ITask): ITask | undefined;
  /**
   * The task if it was told of shortly before a question or since: the service's search may not know it yet,
   * or not how far it has come. One that was closed is there, too.
   * @param asked when that was, in milliseconds
   */
  findNews(task: Pick<ITask, 'store' | 'hash'>, asked: number): ITask | undefined;
  /** Takes over what the service has of some tasks, also where it tells nobody. */
  put(...records: ITask[]): void;
  /** Asks for all anew where nobody tells of changes. */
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

/** Whoever keeps the tasks joins here: what acts on one goes by their copy. Gives what ends it. */
export function joinLiveLists(lists: LiveLists): () => void {
  joined = lists;
  return () => {
    if (joined === lists) joined = NOWHERE;
  };
}
