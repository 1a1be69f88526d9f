import { expect, test } from 'vitest';
import { countByDate } from './count-by-date';
import { applyFilterSection, type IOtPending, OT_TABS } from './state';

const task = (type_operation: string, created_at_ot = '') =>
  ({ type_operation, created_at_ot }) as IOtPending;

test.each([
  ['A', ['Total', 'Armazenamento']],
  ['R', ['Total', 'Reabastecimento']],
  ['E', ['Total', 'Extração']],
  ['X', ['Total']],
])('type %s stands under %j', (type, tabs) => {
  expect(OT_TABS.filter((tab) => applyFilterSection(task(type), tab))).toEqual(tabs);
});

test('dates are counted in the order in which they come', () => {
  const dates = ['23/12/2026', '21/12/2026', '23/12/2026'];
  expect(countByDate(dates.map((date) => task('A', date)))).toEqual([
    ['23/12/2026', 2],
    ['21/12/2026', 1],
  ]);
});
