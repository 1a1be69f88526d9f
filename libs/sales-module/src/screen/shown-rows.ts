import type { ISalesRecord } from '../records';
import type { Screen } from './screen-of';

/** Leaves out the rows that the user may not see. That concerns only the screens that have a `within`. */
export function ownAmong(
  rows: ISalesRecord[],
  { within }: Pick<Screen, 'within'>,
  own: ISalesRecord[] = [],
): ISalesRecord[] {
  if (!within) return rows;
  const ids = new Set(own.map(({ info }) => info._id));
  return rows.filter(({ info }) => ids.has(info._id));
}

/** The rows of a list: those that the user may see, and of the sectors only the chosen ones. */
export function shownRows(
  rows: ISalesRecord[],
  { within, rows: key, all }: Pick<Screen, 'within' | 'rows' | 'all'>,
  own?: ISalesRecord[],
): ISalesRecord[] {
  const { sectorFilter } = all;
  const seen = ownAmong(rows, { within }, own);
  return key === 'sectors' && sectorFilter.length > 0
    ? seen.filter(({ info }) => sectorFilter.includes(info._sectorId ?? 0))
    : seen;
}
