import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { isBehind, isOpen } from '@mobile/task-kind';
import { replaceEqualDeep } from '@tanstack/react-query';
import type { ISyncMessage } from '../socket/open-task-socket';
import type { Pulse } from '../socket/pulse';

/** Milliseconds. For so long the service's search may not know what was told of a task. */
const LAG = 10_000;
/** Longer than an answer takes: phones stay on for weeks. */
const KEPT_FOR = 5 * 60_000;

type TaskId = Pick<ITask, 'store' | 'hash'>;

interface Known {
  task: ITask;
  /** It is in no list any more, but a search may still have it open. */
  isClosed?: boolean;
  /** When the live line told of it, or it was read or written here. Milliseconds. */
  told: number;
}

/** What the service's search was asked. */
export interface Question {
  /** The id of the store that it is about. */
  store: string;
  /** Milliseconds. */
  asked: number;
  /** The live line of that moment. It has told of every change since it connected. */
  line?: Pulse;
}

const isEntry = ({ state }: ITask) => state === 'IS_TOOL';

/**
 * The open tasks, as far as anybody has told: the live line, what was read and written here, and the service's search,
 * which lags behind. What was told of a task holds until a search can know better.
 */
export function createKnownTasks() {
  /** By hash, in the order of the last search; those that came since at the end. */
  let known = new Map<string, Known>();

  const now = () => clock.now().getTime();

  function find({ hash }: Pick<ITask, 'hash'>): ITask | undefined {
    const it = known.get(hash);
    return it?.isClosed ? undefined : it?.task;
  }

  function tell(task: ITask, isClosed: boolean): void {
    const before = known.get(task.hash);
    // What comes back comes last.
    if (before?.isClosed) known.delete(task.hash);
    known.set(task.hash, { task: replaceEqualDeep(before?.task, task), isClosed, told: now() });
  }

  function toldSince(time: number, { store, hash }: TaskId): Known | undefined {
    const it = known.get(hash);
    // The phone's clock can also be set back.
    const isNews = it && it.told >= time && it.told - time < KEPT_FOR;
    return isNews && it.task.store === store ? it : undefined;
  }

  return {
    list: (): ITask[] => [...known.values()].filter((it) => !it.isClosed).map(({ task }) => task),

    find,

    /** What was told of it that a search may not have known when it was asked. One that was closed is there, too. */
    findNews: (task: TaskId, asked: number): ITask | undefined =>
      toldSince(asked - LAG, task)?.task,

    /** Takes a list whole. */
    replace(list: ITask[]): void {
      known = new Map(list.map((task) => [task.hash, { task, told: 0 }]));
    },

    /** Takes the word of the live line. Gives whether a task is done that wasn't known to be. */
    hear({ flow, task }: ISyncMessage): boolean {
      const isDone = flow === 'remove' && !known.get(task.hash)?.isClosed;
      if (flow === 'upsert') tell(task, false);
      // It may be its copy from before.
      if (flow === 'remove') tell(isOpen(task) ? { ...task, state: 'COMPLETED' } : task, true);
      return isDone;
    },

    /** Takes what was read or written here. Gives whether a task of the list is done. */
    put(task: ITask): boolean {
      const listed = find(task);
      // What one search lacks the next may find: nobody has said that it is closed.
      const isMissing = task.state === 'CANCELED';
      const isClosed = !isOpen(task) && !isMissing;
      // Tasks that are in no list are read here, too, and a colleague may have come further since.
      if (listed ? isBehind(task, listed) : !isClosed) return false;
      if (isMissing) known.delete(task.hash);
      else tell(task, isClosed);
      return isClosed && listed !== undefined;
    },

    /**
     * Takes the answer: all that is pending, in its order.
     * @param isForEntries it is what may still be put on clearance, which is no task yet, and joins the list
     */
    answer(rows: ITask[], { store, asked, line }: Question, isForEntries = false): void {
      const found = new Map<string, Known>();
      for (const row of rows) {
        const news = toldSince(asked - LAG, row);
        // An entry becomes a task, and never the other way round.
        const isTaskNow = news && isEntry(news.task) && !isEntry(row);
        const isOld = news && !isTaskNow && (news.isClosed || !isBehind(news.task, row));
        const task = replaceEqualDeep(known.get(row.hash)?.task, row);
        found.set(row.hash, isOld ? news : { task, told: 0 });
      }
      // Before there was a line, a colleague may have closed what was told of.
      const heardSince = line && line.since < asked ? Math.max(line.since, asked - LAG) : asked;
      const others = [...known].filter(([hash, { task, isClosed, told }]) => {
        if (found.has(hash)) return isForEntries;
        if (isClosed) return now() - told < KEPT_FOR;
        if (task.store !== store) return false;
        return isEntry(task) !== isForEntries || toldSince(heardSince, task);
      });
      known = new Map(isForEntries ? [...others, ...found] : [...found, ...others]);
    },
  };
}
