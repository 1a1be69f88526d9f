import { SettingsClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createCalcStats } from './calc-stats';

const KEY = 'APPROVE_CENTER_STATS';
const at = (time: string) => clock.set(new Date(`2026-03-02T${time}`));
const count = (pending: number | undefined, store: string | undefined = 'B031') =>
  createCalcStats(store)(pending, KEY);

beforeEach(async () => {
  await SettingsClient.remove(KEY);
  at('12:00');
});
afterEach(() => clock.set());

test.each([
  ['a first count of 0', [0], { pending: 0, finished: 0, percent: 100 }],
  ['a first count of 4', [4], { pending: 4, finished: 0, percent: 0 }],
  ['a fall by one, which counts as done', [4, 3], { pending: 3, finished: 1, percent: 25 }],
  [
    'a fall to 0, which doesn’t count as done',
    [4, 3, 0],
    { pending: 0, finished: 1, percent: 100 },
  ],
  ['new approvals after a fall to 0', [4, 3, 0, 2], { pending: 2, finished: 1, percent: 33.33 }],
  ['a rise', [3, 5], { pending: 5, finished: 0, percent: 0 }],
])('the day’s record of approvals after %s', (_, counts, expected) => {
  const last = counts.map((pending) => count(pending)).at(-1);
  expect(last).toEqual({ store: 'B031', day: '20260302', ...expected });
  expect(SettingsClient.get(KEY)).toEqual([last]);
});

test('a new day starts at three in the morning, for its store alone', () => {
  count(4);
  count(3);
  count(7, 'B034');
  clock.set(new Date('2026-03-03T02:59'));
  expect(count(2)).toMatchObject({ day: '20260302', finished: 2 });
  clock.set(new Date('2026-03-03T03:00'));
  expect(count(1)).toMatchObject({ day: '20260303', finished: 0 });
  expect(SettingsClient.get(KEY)).toMatchObject([
    { store: 'B031', day: '20260303', pending: 1 },
    { store: 'B034', day: '20260302', pending: 7 },
  ]);
});

test('approvals that are missing because they could not be loaded don’t count as done', () => {
  const countPart = (pending: number) => createCalcStats('B031')(pending, KEY, false);
  expect(countPart(2)?.percent).toBe(0);
  expect(SettingsClient.get(KEY)).toBeNull();
  count(9);
  count(8);
  expect(countPart(2)).toMatchObject({ pending: 8, finished: 1 });
  expect(count(7)).toMatchObject({ finished: 2 });
});

test('nothing is counted without a store or before the first count', () => {
  expect(createCalcStats(undefined)(3, KEY)).toBeUndefined();
  expect(count(undefined)).toBeUndefined();
  expect(SettingsClient.get(KEY)).toBeNull();
});
