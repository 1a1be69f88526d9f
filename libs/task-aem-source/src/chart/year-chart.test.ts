import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { MonthPoint } from './fill-missing-months';
import { yearChart } from './year-chart';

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

const TWICE = [point(10, '12', '10'), point(2, '10', '8.5')];

test.each<[string, string, MonthPoint[], string]>([
  [
    'the old minimum stands before the first change',
    '2026',
    [point('3', '30', '24')],
    '24 24 30 30 30',
  ],
  ['a past year is whole', '2025', TWICE, '8 10 10 10 10 10 10 10 10 12 12 12'],
  ['nothing was asked for this year', '2026', [], '0 0 0 0 0'],
  ['nothing will have been asked for', '2027', [], '0 0 0 0 0 0 0 0 0 0 0 0'],
  ['a request without figures', '2026', [point(2, null, null)], '0 0 0 0 0'],
])('%s', (_, year, points, values) => {
  const chart = yearChart(year, points);
  expect(chart.values.join(' ')).toBe(values);
  expect(chart.labels.at(-1)).toBe(year === '2026' ? 'Mai' : 'Dez');
});
