import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { MonthPoint } from './fill-missing-months';
import { createYearChart } from './year-chart';

beforeEach(() => clock.set(new Date(2026, 4, 20)));
afterEach(() => clock.set());

const point = (
  month: number | string,
  approved: string | null,
  old: string | null,
): MonthPoint => ({
  month,
  minimum_stock_approved: approved,
  minimum_stock_old: old,
});

const TWO_CHANGES = [point(10, '12', '10'), point(2, '10', '8.5')];

// `values` has the minimum of each month. The chart of 2026 ends with May, the month in which the tests take place.
test.each<{ name: string; year: string; points: MonthPoint[]; values: string }>([
  {
    name: 'the old minimum applies until the first change',
    year: '2026',
    points: [point('3', '30', '24')],
    values: '24 24 30 30 30',
  },
  {
    name: 'a past year has all twelve months',
    year: '2025',
    points: TWO_CHANGES,
    values: '8 10 10 10 10 10 10 10 10 12 12 12',
  },
  { name: 'the current year without a request', year: '2026', points: [], values: '0 0 0 0 0' },
  {
    name: 'a future year',
    year: '2027',
    points: [],
    values: '0 0 0 0 0 0 0 0 0 0 0 0',
  },
  {
    name: 'a request without figures',
    year: '2026',
    points: [point(2, null, null)],
    values: '0 0 0 0 0',
  },
])('$name', ({ year, points, values }) => {
  const chart = createYearChart(year, points);
  expect(chart.values.join(' ')).toBe(values);
  expect(chart.labels.at(-1)).toBe(year === '2026' ? 'Mai' : 'Dez');
});
