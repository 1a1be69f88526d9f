import type { DataKey } from '../contexts/screen-contexts';
import type { ISalesRecord } from '../records';
import type { SalesScreen } from './sales-screen';

type LoadedSales = Partial<Record<DataKey, { sales?: ISalesRecord[] }>>;

/**
 * Leaves out the rows that the user may not see. On most screens the service has done that already. For the others,
 * `permittedDataKey` names the list that holds only what the user may see.
 */
export function rowsUserMaySee(
  rows: ISalesRecord[],
  { permittedDataKey }: Pick<SalesScreen, 'permittedDataKey'>,
  currentSales: LoadedSales,
): ISalesRecord[] {
  if (!permittedDataKey) return rows;
  const ids = new Set(currentSales[permittedDataKey]?.sales?.map(({ info }) => info._id));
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
  currentSales: LoadedSales,
): ISalesRecord[] {
  const { sectorFilter } = commonFilters;
  const permitted = rowsUserMaySee(rows, { permittedDataKey }, currentSales);
  return dataKey === 'sectors' && sectorFilter.length > 0
    ? permitted.filter(({ info }) => sectorFilter.includes(info._sectorId ?? 0))
    : permitted;
}
