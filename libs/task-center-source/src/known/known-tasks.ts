import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { isBehind, isOpen } from '@mobile/task-kind';
import { replaceEqualDeep } from '@tanstack/react-query';
import type { ISyncMessage } from '../socket/open-task-socket';
import type { Pulse } from '../socket/pulse';

/** Milliseconds by which the service's search may lag behind what was told of a task. */
const SEARCH_LAG_MS = 10_000;
/**
 * Milliseconds for which a closed task is remembered, longer than any answer takes. Phones stay on for weeks, so closed
 * tasks must not pile up.
 */
const CLOSED_TTL_MS = 5 * 60_000;

type TaskId = Pick<ITask, 'store' | 'hash'>;

interface Known {
  task: ITask;
  /** The task is closed and in no list any more, but a search may still have it open. */
  isClosed?: boolean;
  /**
   * When the live line told of it, or when it was read or written on this phone. Milliseconds; 0 if only a search has
   * found it.
   */
  told: number;
}

/** A question to the service's search for a store's open tasks. */
export interface SearchRequest {
  /** The id of the store that it is about. */
  store: string;
  /** When it was asked, in milliseconds. */
  asked: number;
  /** The live line at that moment. It has told of every change since it connected. */
  line?: Pulse;
}

/** What may still be put on clearance: an entry of the tool's list, and no task yet. */
const isEntry = ({ state }: ITask) => state === 'IS_TOOL';

/**
 * Puts the open tasks together from three sources: the live line, what this phone reads and writes itself, and the
 * answers of the service's search. The search lags some seconds behind. So what the live line or this phone has told of
 * a task counts until a search can know better.
 */
export function createKnownTasks() {
  /** By hash, in the order of the last answer. Those that came since stand at the end. */
  let known = new Map<string, Known>();

  const now = () => clock.now().getTime();

  function find({ hash }: Pick<ITask, 'hash'>): ITask | undefined {
    const it = known.get(hash);
    return it?.isClosed ? undefined : it?.task;
  }

  /** Notes what the live line or this phone has told of a task. */
  function record(task: ITask, isClosed: boolean): void {
    const before = known.get(task.hash);
    // A task that is open again goes to the end of the list.
    if (before?.isClosed) known.delete(task.hash);
    known.set(task.hash, { task: replaceEqualDeep(before?.task, task), isClosed, told: now() });
  }

  /** What was told of a task at this time or later. */
  function toldSince(time: number, { store, hash }: TaskId): Known | undefined {
    const it = known.get(hash);
    // The phone's clock can also be set back.
    const isNews = it && it.told >= time && it.told - time < CLOSED_TTL_MS;
    return isNews && it.task.store === store ? it : undefined;
  }

  return {
    list: (): ITask[] => [...known.values()].filter((it) => !it.isClosed).map(({ task }) => task),

    find,

    /** What was told of a task that a search may not have known when it was asked. Closed tasks are told of, too. */
    findNews: (task: TaskId, asked: number): ITask | undefined =>
      toldSince(asked - SEARCH_LAG_MS, task)?.task,

    /** Forgets all tasks, and takes those of this list. */
    replace(list: ITask[]): void {
      known = new Map(list.map((task) => [task.hash, { task, told: 0 }]));
    },

    /** Takes a message of the live line. Gives whether it closes a task that wasn't known to be closed. */
    applyMessage({ flow, task }: ISyncMessage): boolean {
      const isDone = flow === 'remove' && !known.get(task.hash)?.isClosed;
      if (flow === 'upsert') record(task, false);
      // The message may hold the copy from before the task was closed.
      if (flow === 'remove') record(isOpen(task) ? { ...task, state: 'COMPLETED' } : task, true);
      return isDone;
    },

    /** Takes a copy that was read or written on this phone. Gives whether it closes a task of the list. */
    put(task: ITask): boolean {
      const listed = find(task);
      // "CANCELED" only means that one search lacked the task. The next may find it: nobody has said that it is closed.
      const isMissing = task.state === 'CANCELED';
      const isClosed = !isOpen(task) && !isMissing;
      // Tasks that are in no list are read here, too. And a colleague may have come further since this copy was read.
      if (listed ? isBehind(task, listed) : !isClosed) return false;
      if (isMissing) known.delete(task.hash);
      else record(task, isClosed);
      return isClosed && listed !== undefined;
    },

    /**
     * Takes the answer to a question for all that is pending, in its order.
     * @param isForEntries the question was for the entries of the clearance tool instead: they join the list
     */
    answer(rows: ITask[], { store, asked, line }: SearchRequest, isForEntries = false): void {
      const found = new Map<string, Known>();
      for (const row of rows) {
        const news = toldSince(asked - SEARCH_LAG_MS, row);
        // An entry becomes a task, and never the other way round.
        const isTaskNow = news && isEntry(news.task) && !isEntry(row);
        const isRowOld = news && !isTaskNow && (news.isClosed || !isBehind(news.task, row));
        const task = replaceEqualDeep(known.get(row.hash)?.task, row);
        found.set(row.hash, isRowOld ? news : { task, told: 0 });
      }
      // A task that the answer lacks stays if there was news of it so late that the search may not have it yet. News
      // from before the live line connected doesn't count: a colleague may have closed the task since, unheard.
      const heardSince =
        line && line.since < asked ? Math.max(line.since, asked - SEARCH_LAG_MS) : asked;
      const others = [...known].filter(([hash, { task, isClosed, told }]) => {
        if (found.has(hash)) return isForEntries;
        if (isClosed) return now() - told < CLOSED_TTL_MS;
        if (task.store !== store) return false;
        return isEntry(task) !== isForEntries || toldSince(heardSince, task);
      });
      // A task of the list keeps its place when entries join it. The answer for all tasks brings an order of its own.
      known = new Map(isForEntries ? [...others, ...found] : [...found, ...others]);
    },
  };
}
