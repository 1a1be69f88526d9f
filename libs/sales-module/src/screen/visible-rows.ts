import type { ISalesRecord } from '../records';
import type { SalesScreen } from './sales-screen';

/** Leaves out the rows that the user may not see. That concerns only the screens that have a `permittedDataKey`. */
export function keepPermitted(
  rows: ISalesRecord[],
  { permittedDataKey }: Pick<SalesScreen, 'permittedDataKey'>,
  permitted: ISalesRecord[] = [],
): ISalesRecord[] {
  if (!permittedDataKey) return rows;
  const ids = new Set(permitted.map(({ info }) => info._id));
  return rows.filter(({ info }) => ids.has(info._id));
}

/** The rows of a list: those that the user may see, and of the sectors only the chosen ones. */
export function visibleRows(
  rows: ISalesRecord[],
  {
    permittedDataKey,
    dataKey: key,
    commonFilters,
  }: Pick<SalesScreen, 'permittedDataKey' | 'dataKey' | 'commonFilters'>,
  permitted?: ISalesRecord[],
): ISalesRecord[] {
  const { sectorFilter } = commonFilters;
  const seen = keepPermitted(rows, { permittedDataKey }, permitted);
  return key === 'sectors' && sectorFilter.length > 0
    ? seen.filter(({ info }) => sectorFilter.includes(info._sectorId ?? 0))
    : seen;
}
