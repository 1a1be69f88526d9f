import type { ISalesController, ISalesRecord } from '@mobile/sales-module';

/**
 * The rows of a products page, cached so that a search shows something at once, and so does its end. The service answers
 * a search with the products that it finds: they are `latest`, and the `unsearched` list from before stays beside them.
 */
export interface CachedRows {
  /** The address and period of the rows. Another one begins anew. */
  key: string;
  /** The rows of the last good answer, and what they were searched for. */
  latest?: { rows: ISalesRecord[]; search: string };
  /** The rows of the last good answer without a search. */
  unsearched?: ISalesRecord[];
}

type Answer = Pick<ISalesController, 'sales' | 'responseStatus' | 'search'>;

/** A failure takes no rows away. */
export function cacheRows(cached: CachedRows, key: string, answer: Answer): CachedRows {
  const cachedForKey = cached.key === key ? cached : { key };
  const { sales: rows, responseStatus: hasSucceeded, search = '' } = answer;
  if (!rows || !hasSucceeded || cachedForKey.latest?.rows === rows) return cachedForKey;
  return { key, latest: { rows, search }, unsearched: search ? cachedForKey.unsearched : rows };
}

/** The rows loaded for "lei" include those for "leite". */
const hasAllRowsFor = ({ search }: { search: string }, text: string) =>
  text.toLowerCase().includes(search.toLowerCase());

/** Those of the last answer if it has them all, or else the unsearched list. */
export const rowsForSearch = (
  { latest, unsearched }: CachedRows,
  text: string,
): ISalesRecord[] | undefined =>
  latest && hasAllRowsFor(latest, text) ? latest.rows : (unsearched ?? latest?.rows);

/** Whether rows are missing, as when the page was opened with a search: there is no unsearched list then. */
export const needsUnsearchedRows = ({ latest, unsearched }: CachedRows, text: string): boolean =>
  latest !== undefined && !unsearched && !hasAllRowsFor(latest, text);
