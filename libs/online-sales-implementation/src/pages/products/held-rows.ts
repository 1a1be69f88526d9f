import type { ISalesController, ISalesRecord } from '@mobile/sales-module';

/**
 * What a products page holds, so that a search needs no new answer to begin or to end. The service answers a search
 * with the products that it finds: they are `last`, and the `whole` list from before stays beside them. When the search
 * field is emptied, the whole list is there at once.
 */
export interface HeldRows {
  /** The address and period of the rows. Another one begins anew. */
  place: string;
  /** The rows of the last good answer, and what they were searched for. */
  last?: { rows: ISalesRecord[]; search: string };
  /** The rows of the last good answer without a search. */
  whole?: ISalesRecord[];
}

type Answer = Pick<ISalesController, 'sales' | 'responseStatus' | 'search'>;

/** What is held once there is an answer. A failure takes no rows away. */
export function holdRows(held: HeldRows, place: string, answer: Answer): HeldRows {
  const own = held.place === place ? held : { place };
  const { sales: rows, responseStatus, search = '' } = answer;
  if (!rows || !responseStatus || own.last?.rows === rows) return own;
  return { place, last: { rows, search }, whole: search ? own.whole : rows };
}

/** Whether an answer has all rows for a text. The answer to "lei" also has the rows for "leite". */
const answers = ({ search }: { search: string }, text: string) =>
  text.toLowerCase().includes(search.toLowerCase());

/** The rows to search for a text: those of the last answer if it has them all, or else the whole list. */
export const rowsFor = ({ last, whole }: HeldRows, text: string): ISalesRecord[] | undefined =>
  last && answers(last, text) ? last.rows : (whole ?? last?.rows);

/** Whether rows are missing. That happens when the page was opened with a search, so that there is no whole list. */
export const lacksRows = ({ last, whole }: HeldRows, text: string): boolean =>
  last !== undefined && !whole && !answers(last, text);
