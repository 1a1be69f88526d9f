import type { ITask } from '@mobile/ondra-br-common-components';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { fetchTask, fetchTasksOrListedCopies } from './read-task';
import { registerTaskCenterLists } from './task-center-lists';

const withStock = (hash: string, stock: number) =>
  ({ hash, stock, sku: hash, type: 'ae' }) as ITask;
const [red, white] = [withStock('red', 1), withStock('white', 1)];

/**
 * Plays the task lists that a live connection keeps up to date. They hold `tasks`. Those for which `isNews` is true
 * have just come over the line. Returns what the app puts into the lists from then on.
 */
function playLists(tasks: ITask[], isNews: (task: ITask) => boolean = () => false): string[] {
  const updates: string[] = [];
  const find = ({ hash }: ITask) => tasks.find((task) => task.hash === hash);
  const findNewerCopy = (task: ITask) => (isNews(task) ? find(task) : undefined);
  const put = (...records: ITask[]) =>
    void updates.push(...records.map(({ hash, stock, state }) => `${hash} ${state ?? stock}`));
  onTestFinished(registerTaskCenterLists({ find, findNewerCopy, put, refresh: () => {} }));
  return updates;
}

const answerAfter = <Answer>(milliseconds: number, answer: Answer) =>
  new Promise<Answer>((resolve) => setTimeout(resolve, milliseconds, answer));

const stocks = (tasks: ITask[]) => tasks.map(({ hash, stock }) => `${hash} ${stock}`);

beforeEach(() => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

test('one call to the service covers all tasks, and its answer goes into the lists', async () => {
  const updates = playLists([red, white]);
  const calls = playServices(() => ({ body: { result: [withStock('red', 7)] } }));
  expect(stocks(await fetchTasksOrListedCopies([red, white]))).toEqual(['red 7']);
  expect(calls).toHaveLength(1);
  // The service no longer has the white wine's task, so the lists take that task for cancelled.
  expect(updates).toEqual(['red 7', 'white CANCELED']);
});

const counted = { ...white, history: [{ type_action: 'COUNTED' }] } as ITask;
const closed = { ...white, state: 'COMPLETED' } as ITask;

test.each([
  ['doesn’t find the task yet', counted, []],
  ['only knows the task as it was before', counted, [withStock('white', 7)]],
  ['still has the task open', closed, [{ ...withStock('white', 7), state: 'PENDING' }]],
])(
  'the copy that the live connection has just sent counts, even if the service %s',
  async (_, now, result) => {
    const updates = playLists([red, now], ({ hash }) => hash === 'white');
    playServices(() => ({ body: { result } }));
    expect(await fetchTasksOrListedCopies([red, white])).toEqual([now]);
    expect(updates).toContain('red CANCELED');
    expect(updates).not.toContain('white CANCELED');
    // The same holds for `fetchTask`, which is asked after a lost answer.
    expect(await fetchTask(white)).toEqual(now);
  },
);

test('if the service also has the task closed, the service’s copy counts', async () => {
  // Only that copy says who has closed the task.
  playLists([closed], () => true);
  playServices(() => ({ body: { result: [{ ...closed, user_closed: 'Rui' }] } }));
  expect(await fetchTask(white)).toMatchObject({ user_closed: 'Rui' });
});

test('two tasks are both found, though they were created eight days apart', async () => {
  // The app asks only for tasks since a certain day. That day has to be early enough for the older task.
  const created = (task: ITask, created_at: string) => ({ ...task, created_at });
  const tasks = [created(red, '2026-03-02T12:00:00Z'), created(white, '2026-02-22T12:00:00Z')];
  playServices(({ body: { query } }) => {
    const since = Date.parse(query.created_at.$gte);
    return { body: { result: tasks.filter((task) => Date.parse(task.created_at) >= since) } };
  });
  expect(await fetchTasksOrListedCopies(tasks)).toEqual(tasks);
});

test.each([
  ['fails', 500, 0],
  ['gives no list', 200, 0],
  ['is silent', 504, 60_000],
])(
  'if the service %s, tasks are read from the lists, but only if those have all of them',
  async (_, status, after) => {
    playServices(() => answerAfter(after, { status, body: {} }));
    const updates = playLists([red]);
    const alone = fetchTasksOrListedCopies([red]);
    // The lists lack the white task. So they can't replace the service's answer here, and the call fails.
    const both = fetchTasksOrListedCopies([red, white]).then(stocks, () => 'nobody can tell');
    await vi.advanceTimersByTimeAsync(5000);
    expect(stocks(await alone)).toEqual(['red 1']);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(await both).toBe('nobody can tell');
    expect(updates).toEqual([]);
  },
);

test('the user waits for a slow answer only if the lists lack the task', async () => {
  playServices(() =>
    answerAfter(8000, { body: { result: [withStock('red', 7), withStock('white', 7)] } }),
  );
  const updates = playLists([red]);
  const answers = Promise.all([fetchTasksOrListedCopies([red]), fetchTasksOrListedCopies([white])]);
  await vi.advanceTimersByTimeAsync(8000);
  expect((await answers).map(stocks)).toEqual([['red 1'], ['white 7']]);
  // The answer about the red wine came too late: the user had gone on with the list's copy, and may have changed the
  // task since. So that answer stays out of the lists.
  expect(updates).toEqual(['white 7']);
});
