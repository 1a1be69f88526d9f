import { MONTHS } from './months';

/** The highest approved minimum of a month. */
export interface MonthPoint {
  /** 1 to 12. */
  month: number | string;
  minimum_stock_approved: string | number | null;
  /** The minimum that the approved one replaced. */
  minimum_stock_old: string | number | null;
}

type Minimums = Omit<MonthPoint, 'month'>;

const isKnown = (minimums: Minimums | undefined): minimums is Minimums =>
  minimums !== undefined &&
  minimums.minimum_stock_approved !== null &&
  minimums.minimum_stock_old !== null;

/**
 * Adds the months of the year without a request. An approved minimum applies until the next one is approved. The months
 * before the first approval get the minimum that was replaced then.
 */
export function fillMissingMonths(points: MonthPoint[]): MonthPoint[] {
  const changes = new Map(points.map(({ month, ...minimums }) => [Number(month), minimums]));
  let last: Minimums | undefined;
  const months = Object.keys(MONTHS)
    .map(Number)
    .map((month) => {
      const change = changes.get(month);
      if (change) last = change;
      // An approval without figures counts in its own month only: those after it are filled as those before the first.
      return { month, minimums: change ?? (isKnown(last) ? last : undefined) };
    });
  const old = months.find(({ minimums }) => minimums)?.minimums?.minimum_stock_old ?? 0;
  const beforeFirst = {
    // A whole number as text, as approved minimums are.
    minimum_stock_approved: String(Number.parseInt(String(old), 10) || 0),
    minimum_stock_old: old,
  };
  return months.map(({ month, minimums = beforeFirst }) => ({ month, ...minimums }));
}
