import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { isBehind, isOpen } from '@mobile/task-kind';
import { replaceEqualDeep } from '@tanstack/react-query';
import type { ISyncMessage } from '../socket/open-task-socket';

/** Milliseconds. What was told may be missing for so long where the service searches. */
const LAG = 10_000;
/** Longer than an answer takes: phones stay on for weeks. */
const KEPT_FOR = 5 * 60_000;

type TaskId = Pick<ITask, 'hash'>;

interface Known {
  task: ITask;
  /** The id of the store in whose list it is. */
  store?: string;
  /** When somebody told of it, in milliseconds. What a search finds may be older than that. */
  told: number;
}

/** A question to the service's search. */
export interface Search {
  /** The id of the store that it is about. */
  store: string;
  /** Milliseconds. */
  asked: number;
  /** When the live line connected that tells of every change; nothing without one. */
  heardSince?: number;
  /** What may still be put on clearance, which is no task yet. Else all that is pending. */
  isForEntries?: boolean;
}

const isEntry = ({ state }: ITask) => state === 'IS_TOOL';

/**
 * The open tasks, as far as anybody has told: the live line, what was read and written here, and the service's search,
 * which lags behind. What was told of a task holds until a search can know better.
 */
export function keepTasks() {
  /** By hash, in the order of the last search; those that came since at the end. */
  let open = new Map<string, Known>();
  /** By hash; a search may still have them open. The oldest first. */
  const closed = new Map<string, Known>();

  const now = () => clock.now().getTime();

  function keep(task: ITask, store?: string): void {
    const { hash } = task;
    closed.delete(hash);
    open.set(hash, { task: replaceEqualDeep(open.get(hash)?.task, task), store, told: now() });
  }

  function close(task: ITask): void {
    const { hash } = task;
    open.delete(hash);
    closed.delete(hash);
    closed.set(hash, { task, told: now() });
    for (const [oldest, { told }] of closed) {
      if (now() - told < KEPT_FOR) break;
      closed.delete(oldest);
    }
  }

  function toldSince(time: number, { hash }: TaskId): Known | undefined {
    const known = open.get(hash) ?? closed.get(hash);
    // The phone's clock can also be set back.
    return known && known.told >= time && known.told - time < KEPT_FOR ? known : undefined;
  }

  return {
    list: (): ITask[] => [...open.values()].map(({ task }) => task),

    find: ({ hash }: TaskId): ITask | undefined => open.get(hash)?.task,

    /** What was told of it that a search may not have known when it was asked. One that was closed is there, too. */
    findNew: (task: TaskId, asked: number): ITask | undefined => toldSince(asked - LAG, task)?.task,

    /** Takes a store's list whole. */
    replace(list: ITask[], store?: string): void {
      open = new Map(list.map((task) => [task.hash, { task, store, told: 0 }]));
    },

    /** Takes the word of the live line about a store. */
    hear({ flow, task }: ISyncMessage, store: string): void {
      if (flow === 'upsert') keep(task, store);
      // It may be its copy from before.
      if (flow === 'remove') close(isOpen(task) ? { ...task, state: 'COMPLETED' } : task);
    },

    /** Takes what was read or written here. */
    put(task: ITask): void {
      const listed = open.get(task.hash);
      // Tasks that are in no list are read here, too, and a colleague may have come further since.
      if (listed ? isBehind(task, listed.task) : isOpen(task)) return;
      if (isOpen(task)) keep(task, listed?.store);
      // What one search lacks the next may find: nobody has said that it is closed.
      else if (task.state === 'CANCELED') open.delete(task.hash);
      else close(task);
    },

    /** Takes the answer to a question. Entries join the list, all others come in the order of the answer. */
    answer(rows: ITask[], search: Search): void {
      const { store, asked, heardSince = asked, isForEntries = false } = search;
      const knownUntil = asked - LAG;
      const found = new Map<string, Known>();
      for (const row of rows) {
        const listed = open.get(row.hash);
        const news = toldSince(knownUntil, row);
        const isClosed = news && !listed;
        const isOld = news && !isBehind(news.task, row);
        const task = isOld ? news.task : replaceEqualDeep(listed?.task, row);
        if (!isClosed) found.set(row.hash, { task, store, told: listed?.told ?? 0 });
      }
      // While the line was away, a colleague may have closed what was told of before.
      const heldSince = Math.max(knownUntil, Math.min(asked, heardSince));
      const others = [...open].filter(([hash, { task, store: listedIn }]) => {
        if (found.has(hash)) return isForEntries;
        if (listedIn !== store) return false;
        return isEntry(task) !== isForEntries || toldSince(heldSince, task);
      });
      open = new Map(isForEntries ? [...others, ...found] : [...found, ...others]);
    },
  };
}
