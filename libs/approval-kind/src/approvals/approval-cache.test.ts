import { expect, test } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import { createApprovalCache } from './approval-cache';
import { genMD5 } from './gen-md5';

interface Approval {
  orderId: string;
  note?: string;
}

const approval = (orderId: string): Approval => ({ orderId });
const [a, b, c] = ['a', 'b', 'c'].map(approval) as [Approval, Approval, Approval];
const asSent = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

let keys = 0;
function open() {
  const key = `@test${++keys}`;
  const cache = createApprovalCache<Approval>(key);
  const stored = async () => JSON.parse((await preferences.get(key)) ?? 'null');
  return { key, cache, stored, list: async () => (await cache.pendings()).map((it) => it.orderId) };
}

/** A refresh whose answer comes when the test says so. */
function startRefresh(cache: ReturnType<typeof open>['cache']) {
  let answer: (list: unknown) => void = () => {};
  let fail: (error: Error) => void = () => {};
  const result = cache.refresh(
    () =>
      new Promise((resolve, reject) => {
        answer = resolve;
        fail = reject;
      }),
  );
  return {
    answer: (list: unknown) => {
      answer(asSent(list));
      return result;
    },
    fail: () => {
      fail(new Error('offline'));
      return result;
    },
  };
}

test.each<{ what: string; answer: unknown; left: string[] }>([
  { what: 'a list', answer: [a, b], left: ['a', 'b'] },
  { what: 'a list with things that are no records', answer: [a, null, 7], left: ['a'] },
  { what: 'an empty list', answer: [], left: [] },
  { what: 'no body at all', answer: '', left: [] },
])('after an answer with $what, the kept list is $left', async ({ answer, left }) => {
  const { cache, list, stored } = open();
  expect(await cache.getLoadStatus()).toBe('idle');
  await cache.refresh(async () => [c]);
  await cache.refresh(async () => answer);
  expect(await list()).toEqual(left);
  expect(await cache.getLoadStatus()).toBe('loaded');
  expect(await stored()).toEqual({ PENDING: left.map(approval), DISCARTED: [] });
});

test.each<[string, () => Promise<unknown>]>([
  ['fails', () => Promise.reject(new Error('offline'))],
  ['brings a record in place of a list', async () => ({ message: 'oops' })],
])(
  'a refresh that %s empties the list and marks it as failed, and after a restart as unasked',
  async (_, fetch) => {
    const { key, cache, list } = open();
    await cache.refresh(async () => [a]);
    await cache.refresh(fetch);
    expect(await list()).toEqual([]);
    expect(await cache.getLoadStatus()).toBe('failed');
    expect(await createApprovalCache(key).getLoadStatus()).toBe('idle');
    await cache.refresh(async () => []);
    expect(await cache.getLoadStatus()).toBe('loaded');
  },
);

test('a quiet refresh that fails leaves the list as it was, and marks it as failed', async () => {
  const { cache, list } = open();
  const fail = () => Promise.reject(new Error('offline'));
  await cache.refresh(async () => [a]);
  const late = startRefresh(cache);
  await cache.refresh(fail, 'background');
  expect(await list()).toEqual(['a']);
  expect(await cache.getLoadStatus()).toBe('failed');
  // This is the answer to the refresh before the failed one. No newer list has come, so this one counts.
  await late.answer([b]);
  expect(await list()).toEqual(['b']);
  expect(await cache.getLoadStatus()).toBe('loaded');
});

test('the answer to an older refresh brings back nothing that was decided, discarded or cleared meanwhile', async () => {
  const { cache, list } = open();
  await cache.refresh(async () => [a, b, c]);
  const running = startRefresh(cache);
  await cache.remove([a]);
  await cache.discard([b]);
  await running.answer([a, b, c]);
  expect(await list()).toEqual(['c']);

  const ofLastUser = startRefresh(cache);
  await cache.clear();
  expect(await ofLastUser.answer([a])).toEqual([]);
  expect(await cache.getLoadStatus()).toBe('idle');
});

test('a list or a failure that comes after the answer to a newer refresh changes nothing', async () => {
  const { cache, list } = open();
  const [first, second, newest] = [startRefresh(cache), startRefresh(cache), startRefresh(cache)];
  await newest.answer([b]);
  await first.answer([a]);
  await second.fail();
  expect(await list()).toEqual(['b']);
  expect(await cache.getLoadStatus()).toBe('loaded');
});

test('equal approvals are removed together; a removed approval comes back if the service lists it again', async () => {
  const { cache, list } = open();
  await cache.refresh(async () => [a, b, asSent(a)]);
  await cache.remove([a]);
  expect(await list()).toEqual(['b']);
  await cache.refresh(async () => [a]);
  expect(await list()).toEqual(['a']);
});

test('approvals that are discarded at the same time all stay hidden, until their records change', async () => {
  const { cache, list, stored } = open();
  await cache.refresh(async () => [a, b, c]);
  await Promise.all([cache.discard([a]), cache.discard([b]), cache.discard([a])]);
  await cache.clear();
  expect(await stored()).toEqual({ DISCARTED: [a, b].map(genMD5) });
  await cache.refresh(async () => [a, { ...b, note: 'mais barato' }, c]);
  expect(await list()).toEqual(['b', 'c']);
});

test('records of older versions are read; unreadable ones count as none', async () => {
  await preferences.set('@old', JSON.stringify({ PENDING: [a, b], DISCARTED: [genMD5(a)] }));
  expect(await createApprovalCache('@old').pendings()).toEqual([a, b]);
  await preferences.set('@broken', '{"PENDING":');
  const cache = createApprovalCache<Approval>('@broken');
  await cache.refresh(async () => [a]);
  expect(await cache.pendings()).toEqual([a]);
});
