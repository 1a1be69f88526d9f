import { createSharedState, fetchOnce, type SharedState } from '@mobile/feature-kit';
import { type ITask, PERMISSIONS, TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import type { LiveLists, MissingTasks } from '@mobile/task-kind';
import { replaceEqualDeep } from '@tanstack/react-query';
import { fileTasks } from '../buckets/file-tasks';
import { pendingQuery } from '../buckets/pending-query';
import type { TaskUser } from '../buckets/task-user';
import { TASK_CENTER, type TaskBuckets } from '../interface';
import { createKnownTasks, type SearchRequest } from '../known/known-tasks';
import { onceAFrame } from '../socket/once-a-frame';
import { type ISyncMessage, openTaskSocket } from '../socket/open-task-socket';
import { type Pulse, takePulse } from '../socket/pulse';
import { countFinished, type ITasksSummary, TASK_SUMMARY } from '../summary/day-counters';
import { fetchDay } from '../summary/fetch-day';
import { type ISummary, summarize } from '../summary/summarize';
import { clearanceEntries } from './clearance-entries';

/** What `useTasks` gives. */
export interface Tasks {
  taskCenter: TaskBuckets;
  setTaskCenter(next: TaskBuckets | ((before: TaskBuckets) => TaskBuckets)): void;
  /** All tasks that are in the buckets, the newest first. Those that came after the last question stand at the end. */
  tasksUnparsed: ITask[];
  /** Absent once the chosen store's tasks are there. Until then, the buckets may hold those of the store before. */
  tasksMissing?: MissingTasks;
  /** Replaces all tasks. */
  handlerOrganize(tasks?: ITask[]): void;
  tasksSummary: ITasksSummary;
  summary: ISummary;
  loadingAll: boolean;
  /** Asks for everything anew. */
  handleFetch(): Promise<void>;
  /**
   * Asks what the store may still put on clearance, and adds that to the lists. Gives whether it is known now.
   * @param isBackground nobody has asked: the user hears nothing of a failure
   */
  fetchLPTool(isBackground?: boolean): Promise<boolean>;
  handleAnalytics(event: string, params?: Record<string, unknown>): void;
}

export interface TaskCenterUser extends TaskUser, Pick<Tasks, 'handleAnalytics'> {
  /** Before the rights were checked, it seems as if the user had none. */
  arePermissionsKnown: boolean;
}

/** Milliseconds until a question that has failed is asked again. */
const RETRY_DELAY_MS = 60_000;

const isSameList = (a: ITask[], b: ITask[]) =>
  a.length === b.length && a.every((task, at) => task === b[at]);

/**
 * Keeps the pending tasks of the store in which the user works, and counts how much of its day is done:
 * - `enter` says who the user is and in which store. It opens a live line to the task service, if the user has the
 *   right.
 * - Each time the line connects, `handleFetch` loads everything: what is done of the day, and what is pending.
 * - From then on the line tells of every change (`applyMessage`), and the app of what it reads and writes itself
 *   (`lists.put`).
 * - Without a line, nobody tells of colleagues' changes: lists load everything anew when they open (`lists.refresh`).
 * All sources go into `tasks`, which knows whose word counts, and `show` brings its list to the screens.
 */
export function createTaskCenter(firstUser: TaskCenterUser) {
  let user = firstUser;
  /**
   * Whether everything will be loaded without anybody asking: the line is connecting, or the rights are being checked.
   */
  let isAwaited = true;
  /** The live line, while it is connected. */
  let line: Pulse | undefined;
  /** The newest question for all that is pending. */
  let newest: SearchRequest | undefined;
  /** The question whose answer is shown. */
  let answered: SearchRequest | undefined;
  /** What is done of the store's day, as far as anybody knows. */
  let day = TASK_SUMMARY;
  const coming: MissingTasks = { areLoading: true, load: handleFetch };
  const failed: MissingTasks = { areLoading: false, load: handleFetch };
  const unasked: MissingTasks = { ...failed, areUnasked: true };

  const tasks = createKnownTasks();
  const showSoon = onceAFrame(show);

  const storeId = () => user.store?.Loja?.id;
  const state: SharedState<Tasks> = createSharedState<Tasks>({
    taskCenter: TASK_CENTER,
    setTaskCenter,
    tasksUnparsed: [],
    tasksMissing: coming,
    handlerOrganize,
    tasksSummary: TASK_SUMMARY,
    summary: summarize(TASK_CENTER, TASK_SUMMARY, user.hasPermByName),
    loadingAll: false,
    handleFetch,
    fetchLPTool: clearanceEntries(storeId, (entries, question) => {
      // The last argument says that the answer has only entries of the clearance tool.
      tasks.answer(entries, { ...question, line }, true);
      show();
    }),
    handleAnalytics: (event, params) => user.handleAnalytics(event, params),
  });

  /** Changes members of the state, and brings those up to date that follow from them. */
  function set(changes: Partial<Tasks>): void {
    const { taskCenter, tasksSummary, summary, loadingAll } = { ...state.get(), ...changes };
    const newSummary = summarize(taskCenter, tasksSummary, user.hasPermByName);
    state.set({
      ...changes,
      summary: replaceEqualDeep(summary, newSummary),
      tasksMissing: missingTasks(loadingAll),
    });
  }

  /** Whether missing tasks are coming, have failed to load, or were never asked for. Undefined if none are missing. */
  function missingTasks(loadingAll: boolean): MissingTasks | undefined {
    if (user.arePermissionsKnown && answered?.store === storeId()) return undefined;
    if (loadingAll || isAwaited) return coming;
    const isLive = user.hasPermByName(PERMISSIONS.TASK_MANAGEMENT);
    return isLive || newest?.store === storeId() ? failed : unasked;
  }

  function setTaskCenter(next: TaskBuckets | ((before: TaskBuckets) => TaskBuckets)): void {
    set({ taskCenter: typeof next === 'function' ? next(state.get().taskCenter) : next });
  }

  /** Brings what is known by now to the screens. */
  function show(): void {
    const { tasksUnparsed, taskCenter, tasksSummary } = state.get();
    const list = tasks.list();
    set({
      tasksUnparsed: isSameList(list, tasksUnparsed) ? tasksUnparsed : list,
      taskCenter: fileTasks(list, user, taskCenter),
      tasksSummary: replaceEqualDeep(tasksSummary, day),
    });
  }

  function handlerOrganize(list: ITask[] = []): void {
    tasks.replace(list);
    show();
  }

  /** Takes a message of the live line. */
  function hear(message: ISyncMessage): void {
    if (tasks.applyMessage(message)) day = countFinished(day, message.task);
    showSoon();
  }

  /**
   * Loads what is done of the day and what is pending, and shows them in this order. A failure leaves what was there.
   */
  async function refresh(question: SearchRequest): Promise<void> {
    const { store } = question;
    // A later question has been answered, or the user has gone to another store.
    const isTooLate = () => answered === newest || storeId() !== store;
    const query = pendingQuery(store, user.hasPermByName);
    const { counted, pending } = fetchOnce(
      { because: 'The live line tells of changes, and without one the pages ask anew' },
      (readFrom) => ({
        counted: fetchDay(readFrom, store),
        pending: readFrom(TasksClient).findTasksByQuery(query),
      }),
    );
    const done = await counted;
    // Without the work that is done, the work that is left would give a wrong percentage.
    if (!done || isTooLate()) return;
    day = done;
    show();

    const { status, data } = await pending;
    if (status >= 400 || isTooLate()) return;
    answered = question;
    tasks.answer(data.result, question);
    show();
  }

  async function handleFetch(): Promise<void> {
    const store = storeId();
    if (!store) return;
    isAwaited = false;
    newest = { store, line, asked: clock.now().getTime() };
    set({ loadingAll: true });
    await refresh(newest);
    // If the user has gone to another store meanwhile, the wait for its tasks goes on.
    if (newest.store === store) set({ loadingAll: false });
  }

  /** Whether the live line has told of every change since the answer that is shown. */
  const isHearing = () => line !== undefined && line === answered?.line;

  const lists: LiveLists = {
    find: (task) => (isHearing() && line?.isFelt() ? tasks.find(task) : undefined),
    findNews: tasks.findNews,
    put(...records) {
      for (const task of records) if (tasks.put(task)) day = countFinished(day, task);
      show();
    },
    refresh() {
      if (!isHearing() && !isAwaited && !state.get().loadingAll) void handleFetch();
    },
  };

  return {
    state,
    lists,
    /** Loads everything anew for a user without a live line, who would see yesterday's tasks. */
    renew(): void {
      if (newest?.store === storeId()) lists.refresh();
    },
    /**
     * Called when the store, the rights or the token have changed. From then on all is for this user. Gives the
     * function that closes the live line.
     */
    enter(next: TaskCenterUser): (() => void) | undefined {
      user = next;
      const store = storeId();
      const listensTo = user.hasPermByName(PERMISSIONS.TASK_MANAGEMENT) ? store : undefined;
      isAwaited = listensTo !== undefined || !user.arePermissionsKnown;
      // The summary depends on the user's rights, so it is made anew.
      set({});
      if (!listensTo) return undefined;
      const socket = openTaskSocket(listensTo, {
        onConnect() {
          line = takePulse();
          void handleFetch();
        },
        onLoss() {
          line = undefined;
        },
        onFailure() {
          // Some networks let calls through, but no live line.
          if (isAwaited) void handleFetch();
        },
        onSign: () => line?.beat(),
        onMessage: hear,
      });
      // On a weak network the live line may connect while the call for the tasks fails. What was missed would stay
      // unknown.
      const retry = setInterval(() => {
        if (answered !== newest && !isAwaited && !state.get().loadingAll) void handleFetch();
      }, RETRY_DELAY_MS);
      return () => {
        line = undefined;
        clearInterval(retry);
        socket.close();
      };
    },
  };
}
