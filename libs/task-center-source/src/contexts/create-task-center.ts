import { createSharedState, fetchOnce, type SharedState } from '@mobile/feature-kit';
import { type ITask, PERMISSIONS, TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import type { MissingTasks, TaskCenterLists } from '@mobile/task-kind';
import { replaceEqualDeep } from '@tanstack/react-query';
import { pendingQuery } from '../buckets/pending-query';
import { isSameList, sortIntoBuckets } from '../buckets/sort-into-buckets';
import type { TaskUser } from '../buckets/task-user';
import { createKnownTasks, type SearchRequest } from '../known/known-tasks';
import { type LiveConnection, watchConnection } from '../socket/live-connection';
import { oncePerFrame } from '../socket/once-per-frame';
import { type ISyncMessage, openTaskSocket } from '../socket/open-task-socket';
import { countFinished, type ITasksSummary, TASK_SUMMARY } from '../summary/day-summary';
import { fetchDaySummary } from '../summary/fetch-day-summary';
import { type ISummary, summarize } from '../summary/summarize';
import { TASK_CENTER, type TaskBuckets } from '../task-buckets';
import { createClearanceSearch } from './create-clearance-search';

/** What `useTasks` gives. */
export interface Tasks {
  taskCenter: TaskBuckets;
  /** Replaces the buckets until a task changes. Only modules that are built elsewhere call it. */
  setTaskCenter(next: TaskBuckets | ((before: TaskBuckets) => TaskBuckets)): void;
  /** All tasks in the buckets, the newest first. Those that came after the last load stand at the end. */
  tasksUnparsed: ITask[];
  /** Absent once the chosen store's tasks are there. Until then, the buckets may hold those of the store before. */
  tasksMissing?: MissingTasks;
  /** Replaces all tasks. */
  handlerOrganize(tasks?: ITask[]): void;
  /** What is done of the day. */
  tasksSummary: ITasksSummary;
  /** What is pending and done, and the percentage. */
  summary: ISummary;
  /** While `handleFetch` runs; of two runs, until the first ends. */
  loadingAll: boolean;
  /** Loads what is pending and what is done of the day. */
  handleFetch(): Promise<void>;
  /**
   * Loads what the store may still put on clearance into the lists. Gives whether it is known now.
   * @param isBackground the user didn't ask for it, and is told of no failure
   */
  fetchLPTool(isBackground?: boolean): Promise<boolean>;
  handleAnalytics(event: string, params?: Record<string, unknown>): void;
}

export interface TaskCenterUser extends TaskUser, Pick<Tasks, 'handleAnalytics'> {
  /** Until the rights are checked, the user seems to have none. */
  arePermissionsKnown: boolean;
}

/** After a load that has failed. */
const RETRY_DELAY_MS = 60_000;

/**
 * Keeps the pending tasks of the store in which the user works, and counts how much of its day is done:
 * - `setUser` says who the user is and in which store. It opens a live connection to the task service, if the user has
 *   the right.
 * - Each time it connects, `handleFetch` loads everything.
 * - From then on every change comes over it (`onMessage`), and what the app reads and writes itself comes from
 *   `lists.put`.
 * - Without it, colleagues' changes are unknown: lists load everything anew when they open (`lists.refresh`).
 * All sources go into `tasks`, which knows which of them is right, and `show` brings its list to the screens.
 */
export function createTaskCenter(firstUser: TaskCenterUser) {
  let user = firstUser;
  /** Whether everything will be loaded by itself: the live connection opens, or the rights are being checked. */
  let willLoad = true;
  /** Set while it is connected. */
  let connection: LiveConnection | undefined;
  let newestLoad: SearchRequest | undefined;
  let shownLoad: SearchRequest | undefined;
  /** What is done of the store's day, as far as anybody knows. */
  let daySummary = TASK_SUMMARY;
  const tasksLoading: MissingTasks = { areLoading: true, load: handleFetch };
  const tasksFailed: MissingTasks = { areLoading: false, load: handleFetch };
  const tasksNotRequested: MissingTasks = { ...tasksFailed, areNotRequested: true };

  const tasks = createKnownTasks();
  const showSoon = oncePerFrame(show);

  const storeId = () => user.store?.Loja?.id;
  const state: SharedState<Tasks> = createSharedState<Tasks>({
    taskCenter: TASK_CENTER,
    setTaskCenter,
    tasksUnparsed: [],
    tasksMissing: tasksLoading,
    handlerOrganize,
    tasksSummary: TASK_SUMMARY,
    summary: summarize(TASK_CENTER, TASK_SUMMARY, user.hasPermByName),
    loadingAll: false,
    handleFetch,
    fetchLPTool: createClearanceSearch(storeId, (products, request) => {
      tasks.applyClearanceSearch(products, { ...request, connection });
      show();
    }),
    handleAnalytics: (event, params) => user.handleAnalytics(event, params),
  });

  /** Changes the state, and updates what follows from the changes. */
  function update(changes: Partial<Tasks>): void {
    const { taskCenter, tasksSummary, summary, loadingAll } = { ...state.get(), ...changes };
    const newSummary = summarize(taskCenter, tasksSummary, user.hasPermByName);
    state.set({
      ...changes,
      summary: replaceEqualDeep(summary, newSummary),
      tasksMissing: missingTasks(loadingAll),
    });
  }

  /**
   * Whether missing tasks are loading, have failed to, or were never requested: without the right to a live connection,
   * only lists request them. Undefined if none are missing.
   */
  function missingTasks(loadingAll: boolean): MissingTasks | undefined {
    if (user.arePermissionsKnown && shownLoad?.store === storeId()) return undefined;
    if (loadingAll || willLoad) return tasksLoading;
    const mayConnect = user.hasPermByName(PERMISSIONS.TASK_MANAGEMENT);
    return mayConnect || newestLoad?.store === storeId() ? tasksFailed : tasksNotRequested;
  }

  function setTaskCenter(next: TaskBuckets | ((before: TaskBuckets) => TaskBuckets)): void {
    update({ taskCenter: typeof next === 'function' ? next(state.get().taskCenter) : next });
  }

  function show(): void {
    const { tasksUnparsed, taskCenter, tasksSummary } = state.get();
    const list = tasks.list();
    update({
      tasksUnparsed: isSameList(list, tasksUnparsed) ? tasksUnparsed : list,
      taskCenter: sortIntoBuckets(list, user, taskCenter),
      tasksSummary: replaceEqualDeep(tasksSummary, daySummary),
    });
  }

  function handlerOrganize(list: ITask[] = []): void {
    tasks.replace(list);
    show();
  }

  function onMessage(message: ISyncMessage): void {
    const isNewlyClosed = tasks.applyMessage(message);
    if (isNewlyClosed) daySummary = countFinished(daySummary, message.task);
    showSoon();
  }

  /**
   * Loads what is done of the day and what is pending, and shows them in this order. A failure leaves what was there.
   */
  async function loadAll(request: SearchRequest): Promise<void> {
    const { store } = request;
    // Until the newest load is shown, so are the answers to older ones.
    const isTooLate = () => shownLoad === newestLoad || storeId() !== store;
    const query = pendingQuery(store, user.hasPermByName);
    const { counted, pending } = fetchOnce(
      { because: 'Changes come over the live connection, and without one the pages load anew' },
      (readFrom) => ({
        counted: fetchDaySummary(readFrom, store),
        pending: readFrom(TasksClient).findTasksByQuery(query),
      }),
    );
    const done = await counted;
    // Without the work that is done, the percentage would be wrong.
    if (!done || isTooLate()) return;
    daySummary = done;
    show();

    const { status, data } = await pending;
    if (status >= 400 || isTooLate()) return;
    shownLoad = request;
    tasks.applySearch(data.result, request);
    show();
  }

  async function handleFetch(): Promise<void> {
    const store = storeId();
    if (!store) return;
    willLoad = false;
    newestLoad = { store, connection, requestedAt: clock.now().getTime() };
    update({ loadingAll: true });
    await loadAll(newestLoad);
    // If the user has gone to another store meanwhile, the wait for its tasks goes on.
    if (newestLoad.store === store) update({ loadingAll: false });
  }

  /** Whether every change since the search that is shown has come over the live connection. */
  const hasLiveUpdates = () => connection !== undefined && connection === shownLoad?.connection;

  const lists: TaskCenterLists = {
    // Without a live connection a colleague may have changed the task since.
    find: (task) => (hasLiveUpdates() && connection?.isAlive() ? tasks.find(task) : undefined),
    // This phone's own changes, which the service's search may not have yet, are known without one, too.
    findNewerCopy: tasks.findNewerCopy,
    put(...records) {
      for (const task of records) {
        const isNewlyClosed = tasks.put(task);
        if (isNewlyClosed) daySummary = countFinished(daySummary, task);
      }
      show();
    },
    refresh() {
      if (!hasLiveUpdates() && !willLoad && !state.get().loadingAll) void handleFetch();
    },
  };

  return {
    state,
    lists,
    /** For users without a live connection, who would else see yesterday's tasks. */
    refreshUnlessLive(): void {
      if (newestLoad?.store === storeId()) lists.refresh();
    },
    /**
     * Called when the store, the rights or the token have changed. Gives the function that closes the live connection.
     */
    setUser(next: TaskCenterUser): (() => void) | undefined {
      user = next;
      const store = storeId();
      const listensTo = user.hasPermByName(PERMISSIONS.TASK_MANAGEMENT) ? store : undefined;
      willLoad = listensTo !== undefined || !user.arePermissionsKnown;
      // The summary depends on the user's rights.
      update({});
      if (!listensTo) return undefined;
      const socket = openTaskSocket(listensTo, {
        onConnect() {
          connection = watchConnection();
          void handleFetch();
        },
        onDisconnect() {
          connection = undefined;
        },
        onConnectError() {
          // Some networks let calls through, but no live connection.
          if (willLoad) void handleFetch();
        },
        onActivity: () => connection?.markAlive(),
        onMessage,
      });
      // On a weak network the live connection may open while the call for the tasks fails. What was missed would stay
      // unknown.
      const retry = setInterval(() => {
        if (shownLoad !== newestLoad && !willLoad && !state.get().loadingAll) void handleFetch();
      }, RETRY_DELAY_MS);
      return () => {
        connection = undefined;
        clearInterval(retry);
        socket.close();
      };
    },
  };
}
