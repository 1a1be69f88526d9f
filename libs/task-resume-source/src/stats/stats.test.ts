import { expect, test } from 'vitest';
import { completionRate, type IStatsRow, indexStats, splitByRate } from './stats';

const row = (store: string, state: string, count: number, type = 'rg'): IStatsRow => ({
  store,
  state,
  count,
  type,
  last_update: '',
});

// The rate is the share of completed tasks among all, cancelled ones included.
test.each([
  [{ completed: 0, canceled: 0, pending: 0 }, 100],
  [{ completed: 0, canceled: 3, pending: 0 }, 0],
  [{ completed: 17, canceled: 1, pending: 2 }, 85],
])('the completion rate of %j is %d percent', (counters, rate) =>
  expect(completionRate(counters)).toBe(rate),
);

test('stores are judged by their exact rate; the best promoters and the worst detractors stand first', () => {
  // Stores with the same rate stand in the order of their numbers, among the detractors from the highest down.
  const rows = [
    ...['10', '2', '7'].map((store) => row(store, 'COMPLETED', 4)),
    ...['30', '20'].flatMap((store) => [row(store, 'COMPLETED', 1), row(store, 'PENDING', 1)]),
    // 84.995 %, which is still below 85.
    row('near', 'COMPLETED', 861),
    // Any other state counts as pending.
    row('near', 'OTHER', 152),
    // Tasks of another kind don't change the rate.
    row('2', 'PENDING', 9, 'ae'),
  ];
  const kinds = indexStats(rows, []);
  expect(kinds.get('rg')?.total).toEqual({ completed: 875, canceled: 0, pending: 154 });
  const { goods, bads } = splitByRate(kinds.get('rg')?.stores ?? [], '');
  expect(goods.map(({ id }) => id)).toEqual(['2', '7', '10']);
  expect(bads.map(({ id }) => id)).toEqual(['30', '20', 'near']);
  expect(splitByRate(kinds.get('rg')?.stores ?? [], 'NEAR ').bads).toHaveLength(1);
});
