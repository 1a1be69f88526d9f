import { clock } from '@mobile/platform';
import { fillMissingMonths, type MonthPoint } from './fill-missing-months';
import { MONTHS } from './months';

interface ChartData {
  labels: string[];
  /** The minimum in each month. The chart takes numbers as texts, too. */
  values: (string | number)[];
}

/** The chart of a year without requests. */
export const DEFAULT_CHART: ChartData = {
  labels: Object.values(MONTHS),
  values: Object.values(MONTHS).map(() => '0'),
};

export const currentYear = (): number => clock.now().getFullYear();

/** A year's minimums, of which each applies until the next one. The current year ends with the current month. */
export function createYearChart(year: string, points: MonthPoint[] = []): ChartData {
  const months = year === String(currentYear()) ? clock.now().getMonth() + 1 : 12;
  const values = points.length
    ? fillMissingMonths(points).map(({ minimum_stock_approved }) => minimum_stock_approved ?? 0)
    : DEFAULT_CHART.values;
  return { labels: DEFAULT_CHART.labels.slice(0, months), values: values.slice(0, months) };
}
