import type { ISalesRecord } from '../records';
import type { SalesScreen } from './sales-screen';

/**
 * Leaves out the rows that the user may not see. On most screens the service has done that already. For the others,
 * `permittedDataKey` names the rows that tell, and `permittedRows` are these rows.
 */
export function keepPermitted(
  rows: ISalesRecord[],
  { permittedDataKey }: Pick<SalesScreen, 'permittedDataKey'>,
  permittedRows: ISalesRecord[] = [],
): ISalesRecord[] {
  if (!permittedDataKey) return rows;
  const ids = new Set(permittedRows.map(({ info }) => info._id));
  return rows.filter(({ info }) => ids.has(info._id));
}

/** The rows of a list: those that the user may see, and of the sectors only the chosen ones. */
export function visibleRows(
  rows: ISalesRecord[],
  {
    permittedDataKey,
    dataKey,
    commonFilters,
  }: Pick<SalesScreen, 'permittedDataKey' | 'dataKey' | 'commonFilters'>,
  permittedRows?: ISalesRecord[],
): ISalesRecord[] {
  const { sectorFilter } = commonFilters;
  const permitted = keepPermitted(rows, { permittedDataKey }, permittedRows);
  return dataKey === 'sectors' && sectorFilter.length > 0
    ? permitted.filter(({ info }) => sectorFilter.includes(info._sectorId ?? 0))
    : permitted;
}
