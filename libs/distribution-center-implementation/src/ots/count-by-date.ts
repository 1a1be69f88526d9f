import type { IOtPending } from './state';

/** How many there are of each date, in the order in which the dates first occur. */
export function countByDate(rows: IOtPending[]): [date: string, count: number][] {
  const counts = new Map<string, number>();
  for (const { created_at_ot } of rows) {
    counts.set(created_at_ot, (counts.get(created_at_ot) ?? 0) + 1);
  }
  return [...counts];
}
