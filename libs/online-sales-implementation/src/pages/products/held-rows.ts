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

/** The service's answer to a search holds all rows of a narrower one. */
const answers = ({ search }: { search: string }, text: string) =>
  text.toLowerCase().includes(search.toLowerCase());

/** For a text that the last answer doesn't hold, the rows from before any search count. */
export const rowsFor = ({ last, whole }: HeldRows, text: string): ISalesRecord[] | undefined =>
  last && answers(last, text) ? last.rows : (whole ?? last?.rows);

/** Whether there may be more than is held: the page was opened with a search, and that is gone. */
export const lacksRows = ({ last, whole }: HeldRows, text: string): boolean =>
  last !== undefined && !whole && !answers(last, text);
