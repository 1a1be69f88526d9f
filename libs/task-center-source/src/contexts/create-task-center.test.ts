import { registerModule } from '@mobile/feature-kit';
import { type IHttpResult, type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { Api } from '@team_tovi/kelpa';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { task, taskUser } from '../../testing/task-user';
import { taskSummary } from '../aggregations/task-summary';
import type { ISyncMessage } from '../socket/open-task-socket';
import { createTaskCenter } from './create-task-center';

const socket = vi.hoisted(() => ({
  tell: (_message: ISyncMessage) => {},
  connect: () => {},
  lose: () => {},
  fail: () => {},
  beat: () => {},
  open: [] as string[],
}));
vi.mock('../socket/open-task-socket', () => ({
  openTaskSocket(store: string, listeners: Listeners) {
    socket.tell = listeners.onMessage;
    socket.connect = listeners.onConnect;
    socket.lose = listeners.onDisconnect;
    socket.fail = listeners.onConnectError;
    socket.beat = listeners.onActivity;
    socket.open.push(store);
    return { close: () => socket.open.splice(socket.open.indexOf(store), 1) };
  },
}));

vi.spyOn(Api.loading, 'show').mockResolvedValue();
vi.spyOn(Api.loading, 'hide').mockReturnValue();
vi.stubGlobal('document', new EventTarget());

interface Listeners {
  onConnect(): void;
  onDisconnect(): void;
  onConnectError(): void;
  onActivity(): void;
  onMessage(message: ISyncMessage): void;
}

interface PendingCall {
  answer(status: number, data?: unknown): Promise<void>;
}

const settle = () => new Promise<void>((done) => setImmediate(done));
const rights = ['TASK_MANAGEMENT', 'CLEARANCE_PRODUCT_APP'] as const;
const inStore = (id: string) => taskUser({ rights: [...rights], store: { id } });

// The build has the module of restocking tasks (`rg`) alone, so only those are counted.
registerModule('/task/rg');

/** The app's calls that have no answer yet. */
let calls: PendingCall[];
/** What is to be drawn in the next frame. */
let frames: (() => void)[];
/** Milliseconds. It goes on with each look at the clock, so that no two things happen at once. */
let time = Date.now();
const pass = (seconds: number) => {
  time += seconds * 1000;
};

beforeEach(() => {
  calls = [];
  frames = [];
  socket.open = [];
  vi.spyOn(clock, 'now').mockImplementation(() => new Date(time++));
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => frames.push(run));
  const createCall = () =>
    new Promise<IHttpResult>((resolve) => {
      const answer = async (status: number, data?: unknown) => {
        resolve({ status, data, message: '' });
        await settle();
      };
      calls.push({ answer });
    });
  vi.spyOn(TasksClient, 'findTasksByAggregation').mockImplementation(createCall);
  vi.spyOn(TasksClient, 'findTasksByQuery').mockImplementation(createCall);
});

/** The oldest call without an answer. */
const nextCall = () => calls.shift() as PendingCall;
const found = (...tasks: ITask[]) => ({ result: tasks, maxLength: tasks.length });
/** The service's count of the day: so many tasks are done. */
const done = (count: number) => [
  { store: { store: 'B031', category: 'task' }, metrics: { COMPLETED: count } },
];

function start(id = 'B031') {
  const center = createTaskCenter(inStore(id));
  const { handleFetch, fetchLPTool } = center.state.get();
  /** "a b5, 3 done": the tasks with their stocks, and how much of the day is done. */
  const shown = () => {
    const { tasksUnparsed, tasksSummary, loadingAll } = center.state.get();
    const tasks = tasksUnparsed.map(({ hash, stock = '' }) => `${hash}${stock}`).join(' ');
    return `${tasks}, ${tasksSummary.finished} done${loadingAll ? ', loading' : ''}`;
  };
  return { ...center, handleFetch, fetchLPTool, shown };
}

test('a refresh counts the day and asks for what is pending at the same time', async () => {
  const { handleFetch, shown, state } = start();
  void handleFetch();
  const ofThisBuild = taskSummary('B031', { $in: ['rg'] });
  expect(TasksClient.findTasksByAggregation).toHaveBeenCalledWith(ofThisBuild);
  expect(calls).toHaveLength(2);
  await nextCall().answer(200, done(3));
  expect(shown()).toBe(', 3 done, loading');
  await nextCall().answer(200, found(task('a'), task('b')));
  expect(shown()).toBe('a b, 3 done');
  expect(state.get().summary.task).toEqual({ pending: 2, completed: 3, percent: 60 });
});

test.each([
  ['the count of the day fails', [[500], [200, found()]], 'a, 1 done'],
  [
    "a hotspot's page comes instead of the count",
    [
      [200, '<html>'],
      [200, found()],
    ],
    'a, 1 done',
  ],
  ['the tasks fail', [[200, done(4)], [504]], 'a, 4 done'],
])('when %s, a second load changes only what was answered', async (_, answers, outcome) => {
  const { handleFetch, shown, state } = start();
  state.get().handlerOrganize([task('a')]);
  void handleFetch();
  await nextCall().answer(200, done(1));
  await nextCall().answer(200, found(task('a')));

  void handleFetch();
  for (const [status, data] of answers) await nextCall().answer(Number(status), data);
  expect(calls).toEqual([]);
  expect(shown()).toBe(outcome);
});

test('an answer about the store that the user has left doesn’t end the wait for the next store’s tasks', async () => {
  const { handleFetch, setUser, shown } = start('B031');
  void handleFetch();
  await nextCall().answer(200, done(1));
  const late = nextCall();

  setUser(inStore('B034'));
  void handleFetch();
  await late.answer(200, found(task('old')));
  expect(shown()).toBe(', 1 done, loading');
  await nextCall().answer(200, done(5));
  await nextCall().answer(200, found(task('new')));
  expect(shown()).toBe('new, 5 done');
});

test('the day’s progress of the store that the user has left is dropped', async () => {
  const { handleFetch, setUser, shown } = start('B031');
  void handleFetch();
  setUser(inStore('B034'));
  await nextCall().answer(200, done(7));
  await nextCall().answer(200, found(task('old')));
  expect(shown()).toBe(', 0 done');
});

test('if two loads of one store overlap, the answer to the later one counts', async () => {
  const { handleFetch, shown } = start();
  void handleFetch();
  void handleFetch();
  const [day, first, sameDay, second] = [nextCall(), nextCall(), nextCall(), nextCall()];
  await day.answer(200, done(1));
  await sameDay.answer(200, done(1));
  await second.answer(200, found(task('second')));
  await first.answer(200, found(task('first')));
  expect(shown()).toBe('second, 1 done');
});

test('a list that couldn’t be loaded is loaded again after a while, until it is there', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const { setUser, shown } = start();
  setUser(inStore('B031'));
  socket.connect();
  await nextCall().answer(200, done(0));
  await nextCall().answer(502);
  vi.advanceTimersByTime(60_000);
  await nextCall().answer(200, done(1));
  await nextCall().answer(200, found(task('a')));
  expect(shown()).toBe('a, 1 done');
  vi.advanceTimersByTime(60_000);
  expect(calls).toEqual([]);
});

test('clearance entries join the list that is there when they arrive', async () => {
  const { fetchLPTool, state, shown } = start();
  const entry = (hash: string, stock?: number) =>
    task(hash, { type: 'lp', category: 'tool', stock });
  void fetchLPTool();
  state.get().handlerOrganize([entry('a', 1), task('b')]);
  await nextCall().answer(200, found(entry('c'), entry('a', 2)));
  expect(shown()).toBe('a2 b c, 0 done');
  expect(state.get().taskCenter['lp-tools']?.pending).toBe(2);

  void fetchLPTool();
  await nextCall().answer(200, found());
  expect(shown()).toBe('a2 b c, 0 done');
});

test('clearance entries stay in sight while everything is loaded anew, until they are asked for again', async () => {
  const { handleFetch, fetchLPTool, shown } = start();
  const entry = (hash: string) => task(hash, { type: 'lp', category: 'tool', state: 'IS_TOOL' });
  const load = async () => {
    void handleFetch();
    await nextCall().answer(200, done(0));
    await nextCall().answer(200, found(task('a')));
  };
  await load();
  void fetchLPTool();
  await nextCall().answer(200, found(entry('b'), entry('c')));
  await load();
  expect(shown()).toBe('a b c, 0 done');
  void fetchLPTool();
  await nextCall().answer(200, found(entry('c')));
  expect(shown()).toBe('a c, 0 done');
});

test('a clearance entry that has become a task is listed as one once everything is loaded anew', async () => {
  const { handleFetch, fetchLPTool, state } = start();
  const load = async (...tasks: ITask[]) => {
    void handleFetch();
    await nextCall().answer(200, done(0));
    await nextCall().answer(200, found(...tasks));
  };
  await load();
  void fetchLPTool();
  await nextCall().answer(
    200,
    found(task('a', { type: 'lp', category: 'tool', state: 'IS_TOOL' })),
  );
  await load(task('a', { type: 'lp', state: 'PENDING' }));
  const { lp, 'lp-tools': entries } = state.get().taskCenter;
  expect([lp?.pending, entries?.pending]).toEqual([1, 0]);
});

test('a clearance entry that was closed here doesn’t come back with an answer that still has it', async () => {
  const { fetchLPTool, lists, shown } = start();
  const entry = (hash: string) => task(hash, { type: 'lp', category: 'tool', state: 'IS_TOOL' });
  void fetchLPTool();
  await nextCall().answer(200, found(entry('a'), entry('b')));
  void fetchLPTool();
  lists.put({ ...entry('a'), state: 'COMPLETED' });
  await nextCall().answer(200, found(entry('a'), entry('b')));
  expect(shown()).toBe('b, 0 done');
});

test.each([
  { who: 'nobody', calls: [true], notices: 0 },
  { who: 'the user', calls: [false], notices: 1 },
  { who: 'the user, while a search runs in the background,', calls: [true, false], notices: 1 },
  { who: 'the user, before the background does,', calls: [false, true], notices: 1 },
])(
  'clearance entries that $who waits for: a failure gives $notices notices',
  async ({ calls, notices }) => {
    const { fetchLPTool } = start();
    const snackbar = vi.spyOn(Api.snackbar, 'open').mockReturnValue(undefined);
    onTestFinished(() => snackbar.mockRestore());
    const outcomes = calls.map((isBackground) => fetchLPTool(isBackground));
    await nextCall().answer(502);
    expect(await Promise.all(outcomes)).toEqual(calls.map(() => false));
    expect(snackbar).toHaveBeenCalledTimes(notices);
  },
);

test('clearance entries of the store that the user has left are dropped', async () => {
  const { fetchLPTool, setUser, shown } = start('B031');
  void fetchLPTool();
  setUser(inStore('B034'));
  await nextCall().answer(200, found(task('old', { type: 'lp', category: 'tool' })));
  expect(shown()).toBe(', 0 done');
});

test('hundreds of changes at once are drawn once, and a later answer doesn’t undo them', async () => {
  const { handleFetch, setUser, state, shown } = start();
  setUser(inStore('B031'));
  state.get().handlerOrganize([task('a')]);
  const changes = vi.fn();
  state.subscribe(changes);

  for (let stock = 1; stock <= 300; stock++) {
    socket.tell({ flow: 'upsert', task: task('a', { stock }) });
  }
  expect(frames).toHaveLength(1);
  frames[0]?.();
  expect(changes).toHaveBeenCalledTimes(1);
  expect(shown()).toBe('a300, 0 done');

  void handleFetch();
  await nextCall().answer(200, done(0));
  socket.tell({ flow: 'remove', task: task('a') });
  await nextCall().answer(200, found(task('b')));
  for (const frame of frames) frame();
  expect(shown()).toBe('b, 1 done');
});

test('tasks changed on this phone are in the lists at once, and closed ones count once', () => {
  const { setUser, lists, state, shown } = start();
  setUser(inStore('B031'));
  const kept = [{ type_action: 'STARTED' }, { type_action: 'COUNTED' }] as ITask['history'];
  state.get().handlerOrganize([task('a'), task('b'), task('c', { history: kept })]);
  lists.put(task('a', { state: 'COMPLETED' }), task('b', { state: 'PENDING', stock: 5 }));
  // A task that no list has isn't added.
  lists.put(task('elsewhere', { state: 'PENDING' }));
  // This copy lacks a step that the list has already, so the list doesn't take it.
  lists.put(task('c', { state: 'PENDING', stock: 5, history: kept?.slice(1) }));
  expect(shown()).toBe('b5 c, 1 done');
  socket.tell({ flow: 'remove', task: task('a') });
  for (const frame of frames) frame();
  expect(shown()).toBe('b5 c, 1 done');
});

test.each([
  ['list', 'c d, 1 done'],
  ['count of the day', 'c d, 0 done'],
])(
  'an answer whose %s comes late brings back nothing that is done, and loses nothing new',
  async (late, outcome) => {
    const { setUser, lists, handleFetch, shown } = start();
    setUser(inStore('B031'));
    void handleFetch();
    const [day, list] = [nextCall(), nextCall()];
    const count = () => day.answer(200, done(0));
    const find = () => list.answer(200, found(task('a'), task('b'), task('c')));
    await (late === 'list' ? count() : find());
    lists.put(task('a', { state: 'COMPLETED' }));
    socket.tell({ flow: 'remove', task: task('b') });
    socket.tell({ flow: 'upsert', task: task('d') });
    await (late === 'list' ? find() : count());
    expect(shown()).toBe(outcome);
  },
);

test('a step in the store that the user has left brings no task into the next one', async () => {
  const { setUser, lists, handleFetch, state, shown } = start('B031');
  state.get().handlerOrganize([task('old')]);
  setUser(inStore('B034'));
  void handleFetch();
  lists.put(task('old', { state: 'PENDING' }));
  await nextCall().answer(200, done(0));
  await nextCall().answer(200, found(task('new')));
  expect(shown()).toBe('new, 0 done');
});

test('news of the live connection counts, even if the service’s search doesn’t know it yet', async () => {
  const { setUser, lists, handleFetch, shown } = start();
  const answer = async () => {
    await nextCall().answer(200, done(0));
    await nextCall().answer(200, found(open('a'), open('c')));
  };
  const open = (hash: string) => task(hash, { state: 'PENDING' });
  const told = (hash: string) => lists.findNewerCopy(task(hash), clock.now().getTime())?.state;
  setUser(inStore('B031'));
  socket.connect();
  await answer();
  socket.tell({ flow: 'upsert', task: open('b') });
  socket.tell({ flow: 'remove', task: open('c') });
  pass(9);
  expect(['a', 'b', 'c'].map(told)).toEqual([undefined, 'PENDING', 'COMPLETED']);
  void handleFetch();
  await answer();
  expect(shown()).toBe('a b, 0 done');

  // A colleague may have closed the task `b` while it was offline, so only the service's answer counts.
  socket.lose();
  socket.connect();
  await answer();
  expect(shown()).toBe('a, 0 done');
});

test('news of a live connection isn’t lost, even if the list couldn’t be loaded when it connected', async () => {
  const { setUser, handleFetch, shown } = start();
  setUser(inStore('B031'));
  socket.connect();
  await nextCall().answer(200, done(0));
  await nextCall().answer(502);
  socket.tell({ flow: 'upsert', task: task('b', { state: 'PENDING' }) });
  void handleFetch();
  await nextCall().answer(200, done(0));
  await nextCall().answer(200, found(task('a')));
  expect(shown()).toBe('a b, 0 done');
});

test.each([
  ['closed on this phone is not listed again', 'COMPLETED', 'b, 1 done'],
  ['missing from one answer is listed again', 'CANCELED', 'a b, 1 done'],
] as const)(
  'without a live connection, a task that the service still has open and that was %s',
  async (_, state, list) => {
    const { lists, handleFetch, shown } = start();
    const load = async () => {
      void handleFetch();
      await nextCall().answer(200, done(1));
      await nextCall().answer(200, found(task('a'), task('b')));
    };
    await load();
    lists.put(task('a', { state }));
    await load();
    expect(shown()).toBe(list);
  },
);

test('without a live connection, a step that was taken on this phone counts until the service finds it', async () => {
  const { lists, handleFetch, shown } = start();
  const after = (steps: number) =>
    task('a', { state: 'PENDING', stock: steps, history: Array(steps).fill({}) });
  const load = async (...tasks: ITask[]) => {
    void handleFetch();
    await nextCall().answer(200, done(0));
    await nextCall().answer(200, found(...tasks));
  };
  await load(after(1), task('b'));
  lists.put(after(2));
  await load(after(1), task('b'));
  expect(shown()).toBe('a2 b, 0 done');
  await load(task('b'));
  expect(shown()).toBe('b, 0 done');
});

test.each([
  ['before the list loads anew', true],
  ['while the list loads anew', false],
])(
  'a task that a search lacked %s is counted once when a colleague closes it',
  async (_, isBefore) => {
    const { setUser, lists, handleFetch, shown } = start();
    const answer = async (meanwhile?: () => void) => {
      await nextCall().answer(200, done(0));
      meanwhile?.();
      await nextCall().answer(200, found(task('a'), task('b')));
    };
    // The app notes a task as canceled when a search lacks it.
    const miss = () => lists.put(task('a', { state: 'CANCELED' }));
    setUser(inStore('B031'));
    socket.connect();
    await answer();
    if (isBefore) miss();
    void handleFetch();
    await answer(isBefore ? undefined : miss);
    expect(shown()).toBe('a b, 0 done');
    socket.tell({ flow: 'remove', task: task('a') });
    for (const frame of frames) frame();
    expect(shown()).toBe('b, 1 done');
  },
);

test('a list loads anew when it opens, unless a live connection has told of every change', async () => {
  const { setUser, lists } = start();
  setUser(inStore('B031'));
  const isSure = () => lists.find(task('a')) !== undefined;
  const load = async () => {
    await nextCall().answer(200, done(0));
    await nextCall().answer(200, found(task('a')));
  };
  // The failure and both lists that open after it share one load.
  socket.fail();
  lists.refresh();
  lists.refresh();
  await load();
  expect(calls).toEqual([]);
  expect(isSure()).toBe(false);

  socket.connect();
  expect(isSure()).toBe(false);
  await load();
  expect(isSure()).toBe(true);
  lists.refresh();
  expect(calls).toEqual([]);

  // A connection over which nothing comes for 30 seconds counts as dead.
  pass(31);
  expect(isSure()).toBe(false);
  socket.beat();
  expect(isSure()).toBe(true);

  socket.lose();
  expect(isSure()).toBe(false);
  lists.refresh();
  expect(calls).toHaveLength(2);
});

test('answers and messages that repeat what is known leave everything as it is', async () => {
  const { handleFetch, setUser, state } = start();
  setUser(inStore('B031'));
  void handleFetch();
  await nextCall().answer(200, done(2));
  await nextCall().answer(200, found(task('a', { history: [] }), task('b')));
  const { loadingAll: _, ...before } = state.get();

  void handleFetch();
  await nextCall().answer(200, done(2));
  await nextCall().answer(200, found(task('a', { history: [] }), task('b')));
  socket.tell({ flow: 'upsert', task: task('b') });
  for (const frame of frames) frame();
  for (const [name, value] of Object.entries(before)) {
    expect(state.get()[name as keyof typeof before], name).toBe(value);
  }
});

test('the live connection is open for one store, and only for a user with the right to its tasks', () => {
  const { setUser } = start();
  const leave = setUser(inStore('B031'));
  expect(socket.open).toEqual(['B031']);
  leave?.();
  setUser(taskUser({ store: { id: 'B034' } }));
  setUser(taskUser({ rights: [...rights], store: null }));
  expect(socket.open).toEqual([]);
});

test('missing tasks are coming until all that could bring them has failed', async () => {
  const { setUser, handleFetch, state } = start();
  const missing = () => {
    const { tasksMissing } = state.get();
    return tasksMissing && (tasksMissing.areLoading ? 'coming' : 'failed');
  };
  setUser({ ...taskUser(), arePermissionsKnown: false });
  expect(missing()).toBe('coming');
  setUser(inStore('B031'));
  expect(missing()).toBe('coming');
  socket.fail();
  socket.fail();
  expect(calls).toHaveLength(2);
  expect(missing()).toBe('coming');
  await nextCall().answer(500);
  await nextCall().answer(200, found(task('a')));
  expect(missing()).toBe('failed');
  void handleFetch();
  await nextCall().answer(200, done(0));
  await nextCall().answer(200, found(task('a')));
  expect(missing()).toBe(undefined);
  void handleFetch();
  await nextCall().answer(500);
  expect(missing()).toBe(undefined);

  setUser(inStore('B034'));
  expect(missing()).toBe('coming');
});
