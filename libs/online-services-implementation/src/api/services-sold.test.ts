import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { buildFilter } from './services-sold';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 9, 0, 5) });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([
  { store: '0045', isMonth: false, code: 45, from: 20261209 },
  { store: '12B', isMonth: true, code: 12, from: 20261201 },
  { store: 'x', isMonth: false, code: null, from: 20261209 },
])('the query for store "$store" begins with the day $from', ({ store, isMonth, code, from }) => {
  expect(buildFilter({ store, isMonth })).toEqual({
    'sale_metadata._storeCode': code,
    sales_date: { $gte: from },
  });
});
