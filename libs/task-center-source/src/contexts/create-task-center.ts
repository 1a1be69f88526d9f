import { askOnce, createState, type State } from '@mobile/feature-kit';
import { type ITask, PERMISSIONS, TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import {
  isBehind,
  isOpen,
  type LiveLists,
  type MissingTasks,
  readableTasks,
} from '@mobile/task-kind';
import { replaceEqualDeep } from '@tanstack/react-query';
import { fileTasks } from '../buckets/file-tasks';
import { pendingQuery } from '../buckets/pending-query';
import type { TaskUser } from '../buckets/task-user';
import { TASK_CENTER, type TaskBuckets } from '../interface';
import { applyMessages, type ISyncMessage } from '../socket/apply-messages';
import { keepLastWords } from '../socket/last-words';
import { gatherNews, withNews } from '../socket/news-since';
import { onceAFrame } from '../socket/once-a-frame';
import { openTaskSocket } from '../socket/open-task-socket';
import { type Pulse, takePulse } from '../socket/pulse';
import { type ITasksSummary, TASK_SUMMARY } from '../summary/day-counters';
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

const byHash = (tasks: ITask[]) => new Map(tasks.map((task) => [task.hash, task]));

/** What may still be put on clearance is no task yet. It comes only when it is asked for. */
const isEntry = ({ state }: ITask) => state === 'IS_TOOL';

/** What is told of a closed task may be its copy from before. */
const asClosed = (task: ITask): ITask => (isOpen(task) ? { ...task, state: 'COMPLETED' } : task);

const isSameList = (a: ITask[], b: ITask[]) =>
  a.length === b.length && a.every((task, at) => task === b[at]);

/** The pending tasks of the store in which the user works, and how much of its day is done. */
export function createTaskCenter(firstUser: TaskCenterUser) {
  let user = firstUser;
  /** The store that the newest refresh is about. */
  let refreshed: string | undefined;
  /** The store whose tasks are there. */
  let loaded: string | undefined;
  /** Whether a refresh is to come by itself soon. */
  let isAwaited = true;
  /** The connection over which the service tells of changes. */
  let line: Pulse | undefined;
  /** The one since which all are known. */
  let heardOver: Pulse | undefined;
  /** Whether the newest refresh has brought all there is. */
  let isUpToDate = false;
  /** Closed from here, and counted: the service will tell of them, too. */
  const closedHere = new Set<string>();
  const coming: MissingTasks = { areComing: true, load: handleFetch };
  const failed: MissingTasks = { areComing: false, load: handleFetch };
  const unasked: MissingTasks = { ...failed, areUnasked: true };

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
    fetchLPTool: clearanceEntries(storeId, addClearances),
    handleAnalytics: (event, params) => user.handleAnalytics(event, params),
  });
  const live = onceAFrame(receive);
  const news = gatherNews();
  const lastWords = keepLastWords();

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
    if (user.areRightsKnown && loaded === storeId()) return undefined;
    if (loadingAll || isAwaited) return coming;
    const isLive = user.hasPermByName(PERMISSIONS.TASK_MANAGEMENT);
    return isLive || refreshed === storeId() ? failed : unasked;
  }

  function setTaskCenter(next: TaskBuckets | ((before: TaskBuckets) => TaskBuckets)): void {
    set({ taskCenter: typeof next === 'function' ? next(state.get().taskCenter) : next });
  }

  function organized(tasks: ITask[]): Pick<Tasks, 'tasksUnparsed' | 'taskCenter'> {
    const { tasksUnparsed, taskCenter } = state.get();
    return {
      tasksUnparsed: isSameList(tasks, tasksUnparsed) ? tasksUnparsed : tasks,
      taskCenter: fileTasks(tasks, user, taskCenter),
    };
  }

  function handlerOrganize(tasks?: ITask[]): void {
    live.flush();
    if (!tasks) {
      set({ tasksUnparsed: [], taskCenter: TASK_CENTER });
      return;
    }
    // What hasn't changed stays the same record, and nothing that shows it is drawn again.
    const known = byHash(state.get().tasksUnparsed);
    set(organized(tasks.map((task) => replaceEqualDeep(known.get(task.hash), task))));
  }

  function hear({ flow, task }: ISyncMessage): void {
    for (const readable of readableTasks([task]) ?? []) take({ flow, task: readable });
  }

  function take(message: ISyncMessage): void {
    lastWords.hear(message);
    // A search may have found again what an earlier one lacked: then a colleague closes it.
    const isKnown = closedHere.delete(message.task.hash) && !listedTask(message.task);
    if (isKnown && message.flow === 'remove') return;
    news.tell(message);
    live.add(message);
  }

  function receive(messages: ISyncMessage[]): void {
    const { tasksUnparsed, tasksSummary } = applyMessages(state.get(), messages);
    set({ ...organized(tasksUnparsed), tasksSummary });
  }

  /** @param isLeft whether the user has gone to another store: then the answer is about the wrong one */
  async function refresh(store: string, isLeft: () => boolean): Promise<void> {
    const openLine = line;
    const asked = clock.now().getTime();
    // Else a colleague may have closed what was told of just before.
    const hasMissedNothing = isHearing();
    const query = pendingQuery(store, user.hasPermByName);
    const { counted, pending } = askOnce(
      { because: 'The live line tells of changes, and who has none asks anew' },
      (from) => ({
        counted: fetchDay(from, store),
        pending: news.during(() => from(TasksClient).findTasksByQuery(query)),
      }),
    );
    const day = await counted;
    // Without what is done, what is left would tell a false percentage.
    if (!day || isLeft()) return;
    live.flush();
    set({ tasksSummary: replaceEqualDeep(state.get().tasksSummary, day) });

    const { answer, news: since } = await pending;
    const rows = answer.data?.result;
    const tasks = readableTasks(rows);
    if (answer.status >= 400 || (rows && !tasks) || isLeft()) return;
    live.flush();
    const listed = loaded === store ? state.get().tasksUnparsed : [];
    const lastWord = (task: ITask) => lastWords.about(task, asked)?.flow;
    // Without a line only what the answer has, too: a colleague may have closed the rest.
    const found = byHash(tasks ?? []);
    const told = listed.filter(
      (task) => lastWord(task) === 'upsert' && (hasMissedNothing || found.has(task.hash)),
    );
    const open = tasks?.filter((task) => lastWord(task) !== 'remove');
    // Whoever looks at the entries keeps them in sight until they have been asked for anew.
    const entries = listed.filter(isEntry);
    loaded = store;
    heardOver = openLine;
    isUpToDate = true;
    const newer = [...told.map((task): ISyncMessage => ({ flow: 'upsert', task })), ...since];
    handlerOrganize(open && [...byHash([...withNews(open, newer), ...entries]).values()]);
  }

  async function handleFetch(): Promise<void> {
    const store = storeId();
    if (!store) return;
    refreshed = store;
    isAwaited = false;
    isUpToDate = false;
    set({ loadingAll: true });
    await refresh(store, () => storeId() !== store);
    // One for a store that the user has left doesn't end the wait for the store they are in.
    if (refreshed === store) set({ loadingAll: false });
  }

  function addClearances(answer: ITask[], asked: number): void {
    live.flush();
    // One may have been closed while the answer was on its way, or the service may not find that yet.
    const entries = answer.filter((entry) => lastWords.about(entry, asked)?.flow !== 'remove');
    const answered = byHash(entries);
    const held = state.get().tasksUnparsed.filter((it) => !isEntry(it) || answered.has(it.hash));
    handlerOrganize([...byHash([...held, ...entries]).values()]);
  }

  const isHearing = () => line !== undefined && line === heardOver;
  const listedTask = (task: Pick<ITask, 'hash'>) =>
    state.get().tasksUnparsed.find(({ hash }) => hash === task.hash);

  const lists: LiveLists = {
    find: (task) => (isHearing() && line?.isFelt() ? listedTask(task) : undefined),
    findNew(task, asked) {
      live.flush();
      const word = lastWords.about(task, asked);
      return word?.flow === 'remove' ? asClosed(word.task) : word && listedTask(task);
    },
    put(...tasks) {
      live.flush();
      const listed = byHash(state.get().tasksUnparsed);
      const messages = tasks.map(
        (task): ISyncMessage => ({ flow: isOpen(task) ? 'upsert' : 'remove', task }),
      );
      messages.forEach(news.tell);
      const newer = messages.filter(({ task }) => {
        const known = listed.get(task.hash);
        return known && !isBehind(task, known);
      });
      for (const message of newer) {
        const { flow, task } = message;
        const known = listed.get(task.hash);
        if (flow === 'remove') closedHere.add(task.hash);
        // What one search lacks the next may find: nobody has said that it is closed.
        const isNews =
          flow === 'remove' ? task.state !== 'CANCELED' : known && isBehind(known, task);
        if (isNews) lastWords.hear(message);
      }
      if (newer.length > 0) receive(newer);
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
      if (refreshed !== undefined && refreshed === storeId()) lists.refresh();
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
        if (!isUpToDate && !isAwaited && !state.get().loadingAll) void handleFetch();
      }, RETRY_AFTER);
      return () => {
        line = undefined;
        clearInterval(retry);
        socket.close();
      };
    },
  };
}
