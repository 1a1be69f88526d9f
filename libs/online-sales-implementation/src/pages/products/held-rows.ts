import type { ISalesController, ISalesRecord } from '@mobile/sales-module';

/** Rows that a page goes on showing: those of the last good answer, and those from before a search. */
export interface HeldRows {
  /** Whose rows they are; another address begins anew. */
  place: string;
  last?: { rows: ISalesRecord[]; search: string };
  whole?: ISalesRecord[];
}

type Answer = Pick<ISalesController, 'sales' | 'responseStatus' | 'search'>;

export function holdRows(held: HeldRows, place: string, answer: Answer): HeldRows {
  const own = held.place === place ? held : { place };
  const { sales: rows, responseStatus, search = '' } = answer;
  if (!rows || !responseStatus || own.last?.rows === rows) return own;
  return { place, last: { rows, search }, whole: search ? own.whole : rows };
}

/**
 * The service's answer to a search holds all rows of a narrower one. For any other text the rows from before count,
 * or nothing is known.
 */
export function rowsFor({ last, whole }: HeldRows, search: string): ISalesRecord[] | undefined {
  const isNarrower = last && search.toLowerCase().includes(last.search.toLowerCase());
  return isNarrower ? last.rows : (whole ?? last?.rows);
}
