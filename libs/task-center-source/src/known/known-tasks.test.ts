import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { hasFewerSteps, isOpen } from '@mobile/task-kind';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { task } from '../../testing/task-user';
import { watchConnection } from '../socket/live-connection';
import type { ISyncMessage } from '../socket/open-task-socket';
import { createKnownTasks } from './known-tasks';

const put = (hash: string, stock?: number): ISyncMessage => ({
  flow: 'upsert',
  task: task(hash, { stock }),
});
const drop = (hash: string): ISyncMessage => ({ flow: 'remove', task: task(hash) });
const unknownFlow = { flow: 'archive', task: task('a') } as unknown as ISyncMessage;

let now: number;
function pass(milliseconds: number): void {
  now += milliseconds;
  clock.set(new Date(now));
}

beforeEach(() => {
  now = Date.parse('2026-03-02T12:00:00Z');
  pass(0);
});
afterEach(() => clock.set());

test.each<[string, ISyncMessage[], string]>([
  ['a change keeps its place', [put('b', 5)], 'a b5 c'],
  ['a new task comes last', [put('d')], 'a b c d'],
  ['a closed task leaves the list', [drop('b')], 'a c'],
  ['a task that is closed and opened again comes last', [drop('a'), put('a')], 'b c a'],
  ['a new task that is closed at once leaves', [put('d'), drop('d')], 'a b c'],
  ['a message of an unknown sort changes nothing', [unknownFlow], 'a b c'],
])('%s', (_, messages, list) => {
  const known = createKnownTasks();
  known.replace([task('a'), task('b'), task('c')]);
  for (const message of messages) known.applyMessage(message);
  const shown = known.list().map(({ hash, stock = '' }) => `${hash}${stock}`);
  expect(shown.join(' ')).toBe(list);
});

test('news of a task counts against a search for ten seconds', () => {
  const known = createKnownTasks();
  known.applyMessage(drop('a'));
  const updatedAt = now;
  const isNew = (requestedAt = now) => known.findNewerCopy(task('a'), requestedAt) !== undefined;
  pass(10_000);
  expect(isNew()).toBe(true);
  pass(1);
  expect(isNew()).toBe(false);
  // The phone's clock can be set back, here by an hour. Then nobody can say what is news.
  const setBack = updatedAt - 3_600_000;
  expect(isNew(setBack)).toBe(false);

  pass(3_600_000);
  known.applySearch([], { store: 'B031', requestedAt: now });
  expect(isNew(updatedAt), 'kept for weeks').toBe(false);
});

test('a closed task of one store doesn’t hide a task of another store with the same hash', () => {
  const known = createKnownTasks();
  known.applyMessage(drop('a'));
  const namesake = task('a', { store: 'B034' });
  known.applySearch([namesake], { store: 'B034', requestedAt: now });
  expect(known.list()).toEqual([namesake]);
});

test('an entry of the clearance tool that has become a task is listed as one, though nobody told of it', () => {
  const known = createKnownTasks();
  known.applyMessage({ flow: 'upsert', task: task('a', { state: 'IS_TOOL' }) });
  const pending = task('a', { state: 'PENDING' });
  known.applySearch([pending], { store: 'B031', requestedAt: now });
  expect(known.list()).toEqual([pending]);
});

/** Gives random whole numbers below a limit. A seed always gives the same numbers, so a failure can be repeated. */
function chances(seed: number): (limit: number) => number {
  let last = seed * 7919;
  return (limit) => {
    last = (last * 48271 + 11) % 2147483647;
    return Math.floor((last / 2147483647) * limit);
  };
}

const shown = (tasks: ITask[]) =>
  tasks.map(({ hash, stock, history }) => `${hash}:${stock} ${history?.length}`).sort();

/**
 * Plays random days: colleagues and this phone work on tasks, while searches are sent and answered. The service's
 * search finds each change up to nine seconds late.
 */
test.each([
  ['with a live connection, the list is always the same as the service’s', true],
  ['without a live connection, no step from this phone is undone', false],
])('however late the search finds changes: %s', (_, isLive) => {
  const connection = isLive ? watchConnection() : undefined;
  for (let seed = 1; seed <= 200; seed++) {
    const chance = chances(seed);
    const known = createKnownTasks();
    /** All that the service ever had, the newest last, each with the time from which its search finds it. */
    const copies: { task: ITask; from: number }[] = [];
    /** The tasks that were changed on this phone, each as it was written last. */
    const written = new Map<string, ITask>();
    let searches: { rows: ITask[]; requestedAt: number }[] = [];

    function openAt(time: number): ITask[] {
      const found = copies.filter(({ from }) => from <= time).map(({ task }) => task);
      return [...new Map(found.map((task) => [task.hash, task])).values()].filter(isOpen);
    }
    const open = () => openAt(Number.POSITIVE_INFINITY);
    const expectTrueList = () => expect(shown(known.list()), `seed ${seed}`).toEqual(shown(open()));

    function save(task: ITask): void {
      const before = copies.filter((copy) => copy.task.hash === task.hash).at(-1)?.from ?? 0;
      copies.push({ task, from: Math.max(now + chance(9000), before) });
      if (isLive) known.applyMessage({ flow: isOpen(task) ? 'upsert' : 'remove', task });
    }
    const raise = () =>
      save(task(`t${copies.length}`, { state: 'PENDING', stock: 0, history: [] }));
    function step(tasks: ITask[]): ITask | undefined {
      const one = tasks[chance(tasks.length)];
      if (!one) return undefined;
      const history = [...(one.history ?? []), {}] as ITask['history'];
      const next: ITask = { ...one, history, state: chance(2) ? 'PENDING' : 'COMPLETED' };
      save(next);
      return next;
    }
    function stepHere(): void {
      const own = step(open().filter(known.find));
      if (!own) return;
      known.put(own);
      written.set(own.hash, own);
    }
    /** Services change what they tell of a task without noting a step. */
    function restock(): void {
      const tasks = open();
      const one = tasks[chance(tasks.length)];
      if (one) save({ ...one, stock: (one.stock ?? 0) + 1 });
    }
    const search = () => searches.push({ rows: openAt(now), requestedAt: now });
    function answer(): void {
      // The searches before this one no longer matter.
      const at = chance(searches.length);
      const found = searches[at];
      searches = searches.slice(at + 1);
      if (found) known.applySearch(found.rows, { ...found, store: 'B031', connection });
    }

    for (let round = 0; round < 60; round++) {
      pass(1 + chance(1500));
      [raise, () => step(open()), stepHere, restock, search, answer][chance(6)]?.();
      if (isLive) expectTrueList();
      for (const own of written.values()) {
        const listed = known.find(own);
        const isUndone = listed && (!isOpen(own) || hasFewerSteps(listed, own));
        expect(isUndone, `${own.hash}, seed ${seed}`).toBeFalsy();
      }
    }
    // After a quiet moment the search has found everything, so the next answer makes the list true in any case.
    pass(20_000);
    searches = [];
    search();
    answer();
    expectTrueList();
  }
});
