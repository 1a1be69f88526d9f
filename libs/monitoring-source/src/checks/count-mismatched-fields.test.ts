import { expect, test } from 'vitest';
import { countMismatchedFields } from './count-mismatched-fields';
import type { IMonitoring } from './monitoring-record';

const check = (sended: unknown, received: unknown) => ({
  data: { sended, received },
  status: true,
});

/** A check misses something when its two figures differ, even 3 and '3'. A check can hold another (`retried`). */
const record = {
  ecommerce: {
    sku_vtex: { check_created: check(10, 9), check_prices: check(0, 0) },
    orders: { check_paid: { ...check(5, 5), retried: check(2, 1) }, check_sent: check(3, '3') },
    broken: { data: 'none', sended: 1 },
  },
  stores: { check_stock: check(1, 0) },
} as unknown as IMonitoring;

test.each([
  [undefined, 4],
  ['ecommerce', 3],
  ['ecommerce.sku_vtex', 1],
  ['ecommerce.orders', 2],
  // The count is of the checks below the given one, which doesn't count itself.
  ['ecommerce.sku_vtex.check_created', 0],
  ['ecommerce.unknown.check', 0],
])('below %s, %d checks miss something', (path, count) => {
  expect(countMismatchedFields(record, path)).toBe(count);
});
