import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { hasFewerSteps, isOpen } from '@mobile/task-kind';
import { replaceEqualDeep } from '@tanstack/react-query';
import type { LiveConnection } from '../socket/live-connection';
import type { ISyncMessage } from '../socket/open-task-socket';

/** How far the service's search may lag behind changes. */
const SEARCH_LAG_MS = 10_000;
/** Closed tasks are remembered for longer than any answer takes, but must not pile up: phones stay on for weeks. */
const CLOSED_TTL_MS = 5 * 60_000;

type TaskId = Pick<ITask, 'store' | 'hash'>;

interface KnownTask {
  task: ITask;
  /** Closed tasks are in no list, but a search may still have them open. */
  isClosed?: boolean;
  /**
   * When it came over the live connection, or was read or written on this phone. Milliseconds; 0 if only a search has
   * found it.
   */
  updatedAt: number;
}

/** A search of the service for a store's open tasks. */
export interface SearchRequest {
  /** The store's id. */
  store: string;
  /** When it was sent, in milliseconds. */
  requestedAt: number;
  /** The live connection at that moment. Every change since it connected has come over it. */
  connection?: LiveConnection;
}

/** What may still be put on clearance: an entry of the tool's list, and no task yet. */
const isEntry = ({ state }: ITask) => state === 'IS_TOOL';

/**
 * Puts the open tasks together from three sources: the live connection, what this phone reads and writes itself, and
 * the service's search, which lags some seconds behind: a change from the other two counts until a search can know
 * better.
 */
export function createKnownTasks() {
  /** By hash, in the order of the last answer. Those that came since stand at the end. */
  let known = new Map<string, KnownTask>();

  const now = () => clock.now().getTime();

  function find({ hash }: Pick<ITask, 'hash'>): ITask | undefined {
    const copy = known.get(hash);
    return copy?.isClosed ? undefined : copy?.task;
  }

  /** Keeps a copy that came over the live connection, or was read or written on this phone. */
  function record(task: ITask, { isClosed }: { isClosed: boolean }): void {
    const before = known.get(task.hash);
    // A task that is open again goes to the end of the list.
    if (before?.isClosed) known.delete(task.hash);
    known.set(task.hash, {
      task: replaceEqualDeep(before?.task, task),
      isClosed,
      updatedAt: now(),
    });
  }

  /** The last copy of a task that was recorded at this time or later. */
  function updatedSince(time: number, { store, hash }: TaskId): KnownTask | undefined {
    const copy = known.get(hash);
    // No search takes so long: such a copy is from before the phone's clock was set back.
    const isRecent = copy && copy.updatedAt >= time && copy.updatedAt - time < CLOSED_TTL_MS;
    // A task of the store in which the user was before may have the same hash.
    return isRecent && copy.task.store === store ? copy : undefined;
  }

  /** Both kinds of searches: for all that is pending, and for the entries of the clearance tool. */
  function merge(
    rows: ITask[],
    { store, requestedAt, connection }: SearchRequest,
    { isForEntries }: { isForEntries: boolean },
  ): void {
    const found = new Map<string, KnownTask>();
    for (const row of rows) {
      const recent = updatedSince(requestedAt - SEARCH_LAG_MS, row);
      // An entry becomes a task, and never the other way round.
      const isTaskNow = recent && isEntry(recent.task) && !isEntry(row);
      const isRowOld =
        recent && !isTaskNow && (recent.isClosed || !hasFewerSteps(recent.task, row));
      const task = replaceEqualDeep(known.get(row.hash)?.task, row);
      found.set(row.hash, isRowOld ? recent : { task, updatedAt: 0 });
    }
    // A task that the search lacks stays if it was updated so late that the search may not have it yet. Updates from
    // before the live connection don't count: a colleague may have closed the task since, unnoticed.
    const recentSince =
      connection && connection.connectedAt < requestedAt
        ? Math.max(connection.connectedAt, requestedAt - SEARCH_LAG_MS)
        : requestedAt;
    const others = [...known].filter(([hash, { task, isClosed, updatedAt }]) => {
      if (found.has(hash)) return isForEntries; // only for its place: `found` overwrites it
      if (isClosed) return now() - updatedAt < CLOSED_TTL_MS;
      if (task.store !== store) return false;
      // Each search leaves out what the other one looks for.
      return isEntry(task) !== isForEntries || updatedSince(recentSince, task);
    });
    // Entries join the list, whose order stays. The search for all tasks brings an order of its own.
    known = new Map(isForEntries ? [...others, ...found] : [...found, ...others]);
  }

  return {
    list: (): ITask[] =>
      [...known.values()].filter(({ isClosed }) => !isClosed).map(({ task }) => task),

    find,

    /** A copy, of a closed task too, that a search may have missed when it was sent. */
    findNewerCopy: (task: TaskId, requestedAt: number): ITask | undefined =>
      updatedSince(requestedAt - SEARCH_LAG_MS, task)?.task,

    replace(list: ITask[]): void {
      known = new Map(list.map((task) => [task.hash, { task, updatedAt: 0 }]));
    },

    /** Gives whether the message closes a task that wasn't known to be closed. */
    applyMessage({ flow, task }: ISyncMessage): boolean {
      const isDone = flow === 'remove' && !known.get(task.hash)?.isClosed;
      if (flow === 'upsert') record(task, { isClosed: false });
      // The message may hold the copy from before the task was closed.
      if (flow === 'remove')
        record(isOpen(task) ? { ...task, state: 'COMPLETED' } : task, { isClosed: true });
      return isDone;
    },

    /** Takes a copy that was read or written on this phone. Gives whether it closes a task of the list. */
    put(task: ITask): boolean {
      const listed = find(task);
      // "CANCELED" only means that one search lacked the task: the next may find it.
      const isMissing = task.state === 'CANCELED';
      const isClosed = !isOpen(task) && !isMissing;
      // Tasks that are in no list are read here, too. And a colleague may have come further since this copy was read.
      if (listed ? hasFewerSteps(task, listed) : !isClosed) return false;
      if (isMissing) known.delete(task.hash);
      else record(task, { isClosed });
      return isClosed && listed !== undefined;
    },

    /** Takes what a search for all that is pending has found, in its order. */
    applySearch: (rows: ITask[], request: SearchRequest): void =>
      merge(rows, request, { isForEntries: false }),

    /** Takes what a search for the entries of the clearance tool has found. They join the list. */
    applyClearanceSearch: (rows: ITask[], request: SearchRequest): void =>
      merge(rows, request, { isForEntries: true }),
  };
}
