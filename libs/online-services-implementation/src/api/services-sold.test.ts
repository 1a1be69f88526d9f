import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { filterOf } from './services-sold';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 9, 0, 5) });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([
  ['0045', false, 45, 20261209],
  ['12B', true, 12, 20261201],
  ['x', false, null, 20261209],
])('store %s, month %s', (store, isMonth, code, from) => {
  expect(filterOf({ store, isMonth })).toEqual({
    'sale_metadata._storeCode': code,
    sales_date: { $gte: from },
  });
});
