import { askOnce, createState, type State } from '@mobile/feature-kit';
import { type ITask, PERMISSIONS, TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { type LiveLists, type MissingTasks, readableTasks } from '@mobile/task-kind';
import { replaceEqualDeep } from '@tanstack/react-query';
import { fileTasks } from '../buckets/file-tasks';
import { pendingQuery } from '../buckets/pending-query';
import type { TaskUser } from '../buckets/task-user';
import { TASK_CENTER, type TaskBuckets } from '../interface';
import { createKnownTasks, type Question } from '../known/known-tasks';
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
  /** All tasks that were sorted into the buckets, the newest first; those that came since at the end. */
  tasksUnparsed: ITask[];
  /** Absent once the chosen store's tasks are there. Until then the buckets may hold another one's. */
  tasksMissing?: MissingTasks;
  handlerOrganize(tasks?: ITask[]): void;
  tasksSummary: ITasksSummary;
  summary: ISummary;
  loadingAll: boolean;
  /** Asks for everything anew. */
  handleFetch(): Promise<void>;
  /**
   * Adds what the store may still put on clearance. Gives whether that is known now.
   * @param isRenewal nobody has asked: the user hears nothing of a failure
   */
  fetchLPTool(isRenewal?: boolean): Promise<boolean>;
  handleAnalytics(event: string, params?: Record<string, unknown>): void;
}

export interface TaskCenterUser extends TaskUser, Pick<Tasks, 'handleAnalytics'> {
  /** Nobody has any before they were checked. */
  areRightsKnown: boolean;
}

/** Milliseconds. */
const RETRY_AFTER = 60_000;

const isSameList = (a: ITask[], b: ITask[]) =>
  a.length === b.length && a.every((task, at) => task === b[at]);

/** The pending tasks of the store in which the user works, and how much of its day is done. */
export function createTaskCenter(firstUser: TaskCenterUser) {
  let user = firstUser;
  /** Whether a refresh is to come by itself soon. */
  let isAwaited = true;
  /** The connection over which the service tells of changes. */
  let line: Pulse | undefined;
  /** The newest question for all that is pending, and the one whose answer is there. */
  let newest: Question | undefined;
  let answered: Question | undefined;
  /** What is done of the store's day, as far as it is known by now. */
  let day = TASK_SUMMARY;
  const coming: MissingTasks = { areComing: true, load: handleFetch };
  const failed: MissingTasks = { areComing: false, load: handleFetch };
  const unasked: MissingTasks = { ...failed, areUnasked: true };

  const tasks = createKnownTasks();
  const showSoon = onceAFrame(show);

  const storeId = () => user.store?.Loja?.id;
  const state: State<Tasks> = createState<Tasks>({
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
      tasks.answer(entries, { ...question, line }, true);
      show();
    }),
    handleAnalytics: (event, params) => user.handleAnalytics(event, params),
  });

  function set(changes: Partial<Tasks>): void {
    const { taskCenter, tasksSummary, summary, loadingAll } = { ...state.get(), ...changes };
    const now = summarize(taskCenter, tasksSummary, user.hasPermByName);
    state.set({
      ...changes,
      summary: replaceEqualDeep(summary, now),
      tasksMissing: missingTasks(loadingAll),
    });
  }

  function missingTasks(loadingAll: boolean): MissingTasks | undefined {
    if (user.areRightsKnown && answered?.store === storeId()) return undefined;
    if (loadingAll || isAwaited) return coming;
    const isLive = user.hasPermByName(PERMISSIONS.TASK_MANAGEMENT);
    return isLive || newest?.store === storeId() ? failed : unasked;
  }

  function setTaskCenter(next: TaskBuckets | ((before: TaskBuckets) => TaskBuckets)): void {
    set({ taskCenter: typeof next === 'function' ? next(state.get().taskCenter) : next });
  }

  /** Shows what is known by now. */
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

  function hear({ flow, task }: ISyncMessage): void {
    for (const readable of readableTasks([task]) ?? []) {
      if (tasks.hear({ flow, task: readable })) day = countFinished(day, readable);
      showSoon();
    }
  }

  async function refresh(question: Question): Promise<void> {
    const { store } = question;
    // The answer to a later one knows better, and the user may have gone to another store.
    const isTooLate = () => answered === newest || storeId() !== store;
    const query = pendingQuery(store, user.hasPermByName);
    const { counted, pending } = askOnce(
      { because: 'The live line tells of changes, and who has none asks anew' },
      (from) => ({
        counted: fetchDay(from, store),
        pending: from(TasksClient).findTasksByQuery(query),
      }),
    );
    const done = await counted;
    // Without what is done, what is left would tell a false percentage.
    if (!done || isTooLate()) return;
    day = done;
    show();

    const { status, data } = await pending;
    const found = readableTasks(data?.result);
    if (status >= 400 || (data?.result && !found) || isTooLate()) return;
    answered = question;
    tasks.answer(found ?? [], question);
    show();
  }

  async function handleFetch(): Promise<void> {
    const store = storeId();
    if (!store) return;
    isAwaited = false;
    newest = { store, line, asked: clock.now().getTime() };
    set({ loadingAll: true });
    await refresh(newest);
    // One for a store that the user has left doesn't end the wait for the store they are in.
    if (newest.store === store) set({ loadingAll: false });
  }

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
    /** Whoever has no line that tells of changes would see yesterday's tasks. */
    renew(): void {
      if (newest?.store === storeId()) lists.refresh();
    },
    /** Another store, other rights or another token: from now on all is for this user, until it is left again. */
    enter(next: TaskCenterUser): (() => void) | undefined {
      user = next;
      const store = storeId();
      const listensTo = user.hasPermByName(PERMISSIONS.TASK_MANAGEMENT) ? store : undefined;
      isAwaited = listensTo !== undefined || !user.areRightsKnown;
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
          // Some networks let calls through and nothing else.
          if (isAwaited) void handleFetch();
        },
        onSign: () => line?.beat(),
        onMessage: hear,
      });
      // On a weak line the call often fails where the live line has come back: nobody would tell of what was missed.
      const retry = setInterval(() => {
        if (answered !== newest && !isAwaited && !state.get().loadingAll) void handleFetch();
      }, RETRY_AFTER);
      return () => {
        line = undefined;
        clearInterval(retry);
        socket.close();
      };
    },
  };
}
