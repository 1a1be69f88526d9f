import { expect, test, vi } from 'vitest';
import { runBatch } from './run-batch';

/** The item whose call breaks down without a status. */
const BREAKS = 0;

/**
 * A service for items that are numbers: each is the status that its call gets. `seen.most` is the largest number of
 * calls that were under way at the same time.
 */
function service() {
  let underWay = 0;
  const seen = { most: 0 };
  const call = async (status: number) => {
    seen.most = Math.max(seen.most, ++underWay);
    await new Promise((resolve) => setTimeout(resolve));
    underWay--;
    if (status === BREAKS) throw new Error('No answer');
    return { status };
  };
  return { call, seen };
}

test.each([
  ['one by one', 1],
  ['in parallel', 6],
] as const)('%s, at most %d calls are under way and all are made', async (order, most) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { call, seen } = service();
  const statuses = [200, 500, 409, 201, BREAKS, 200, 200, 400, 200];
  expect(await runBatch(statuses, call, { order })).toEqual({
    done: [200, 201, 200, 200, 200],
    failed: [500, 409, BREAKS, 400],
    unsent: [],
  });
  expect(seen.most).toBe(most);
});

test('after a call without an answer no new call begins, and the next try begins with the items that never went out', async () => {
  const statuses = new Map([
    ['a', 200],
    ['b', 504],
    ['c', 200],
  ]);
  const sent: string[] = [];
  const send = async ({ name }: { name: string }) => {
    sent.push(name);
    return { status: statuses.get(name) ?? 0 };
  };
  const named = (...names: string[]) => names.map((name) => ({ name }));
  const settings = { order: 'one by one', keyOf: ({ name }: { name: string }) => name } as const;
  expect(await runBatch(named('a', 'b', 'c'), send, settings)).toEqual({
    done: named('a'),
    failed: named('b', 'c'),
    unsent: named('c'),
  });
  statuses.set('b', 200);
  expect((await runBatch(named('b', 'c'), send, settings)).done).toEqual(named('b', 'c'));
  expect(sent).toEqual(['a', 'b', 'c', 'b']);
});
