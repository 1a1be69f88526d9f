import type { DataKey } from '../contexts/screen-contexts';
import type { ISalesRecord } from '../records';
import type { SalesScreen } from './sales-screen';

type LoadedSales = Partial<Record<DataKey, { sales?: ISalesRecord[] }>>;

/**
 * On most screens the service sends only what the user may see. For the others, `permittedDataKey` names a list that
 * holds only that.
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

/** What the user may see, and of the sectors only the chosen ones. */
export function visibleRows(
  rows: ISalesRecord[],
  {
    permittedDataKey,
    dataKey,
    applicableFilters,
  }: Pick<SalesScreen, 'permittedDataKey' | 'dataKey' | 'applicableFilters'>,
  currentSales: LoadedSales,
): ISalesRecord[] {
  const { sectorFilter } = applicableFilters;
  const permitted = rowsUserMaySee(rows, { permittedDataKey }, currentSales);
  return dataKey === 'sectors' && sectorFilter.length > 0
    ? permitted.filter(({ info }) => sectorFilter.includes(info._sectorId ?? 0))
    : permitted;
}
