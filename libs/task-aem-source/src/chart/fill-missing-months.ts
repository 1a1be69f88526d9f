import { MONTHS } from './months';

/** The highest minimums of one month, as the requests have them. */
export interface MonthPoint {
  /** 1 to 12. */
  month: number | string;
  minimum_stock_approved: string | number | null;
  /** In force when they were asked for. */
  minimum_stock_old: string | number | null;
}

type Minimums = Omit<MonthPoint, 'month'>;

const isKnown = (minimums: Minimums | undefined): minimums is Minimums =>
  minimums !== undefined &&
  minimums.minimum_stock_approved !== null &&
  minimums.minimum_stock_old !== null;

/** Every month of the year: a minimum stays in force until the next one, and before the first the old one was. */
export function fillMissingMonths(points: MonthPoint[]): MonthPoint[] {
  const changes = new Map(points.map(({ month, ...minimums }) => [Number(month), minimums]));
  let last: Minimums | undefined;
  const year = Object.keys(MONTHS)
    .map(Number)
    .map((month) => {
      const change = changes.get(month);
      if (change) last = change;
      return { month, minimums: change ?? (isKnown(last) ? last : undefined) };
    });
  const old = year.find(({ minimums }) => minimums)?.minimums?.minimum_stock_old ?? 0;
  const before = {
    minimum_stock_approved: String(Number.parseInt(String(old), 10) || 0),
    minimum_stock_old: old,
  };
  return year.map(({ month, minimums = before }) => ({ month, ...minimums }));
}
