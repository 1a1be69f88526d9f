import { expect, test } from 'vitest';
import { countByDate } from './count-by-date';
import { applyFilterSection, type IOtPending, OT_TABS } from './use-ots';

const order = (type_operation: string, created_at_ot = '') =>
  ({ type_operation, created_at_ot }) as IOtPending;

test.each([
  ['A', ['Total', 'Armazenamento']],
  ['R', ['Total', 'Reabastecimento']],
  ['E', ['Total', 'Extração']],
  ['X', ['Total']],
])('a transport order of type %s is in the tabs %j', (type, tabs) => {
  expect(OT_TABS.filter((tab) => applyFilterSection(order(type), tab))).toEqual(tabs);
});

test('the orders of each date are counted; the dates stand as they first occur', () => {
  const dates = ['23/12/2026', '21/12/2026', '23/12/2026'];
  expect(countByDate(dates.map((date) => order('A', date)))).toEqual([
    ['23/12/2026', 2],
    ['21/12/2026', 1],
  ]);
});
