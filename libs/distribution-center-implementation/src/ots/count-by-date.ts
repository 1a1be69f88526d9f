import { dateOf, type IOtPending } from './use-ots';

/** The dates stand as they first occur. */
export function countByDate(rows: IOtPending[]): [date: string, count: number][] {
  const counts = new Map<string, number>();
  for (const date of rows.map(dateOf)) counts.set(date, (counts.get(date) ?? 0) + 1);
  return [...counts];
}
