import type { ISalesRecord, SalesInfo } from '../records';

interface Order {
  formattedSales: ISalesRecord[];
  /** 1 largest first, 2 smallest first, 3 A to Z; anything else Z to A. */
  filterOrderBy?: number;
  isSector?: boolean;
  isProduct?: boolean;
}

const collator = new Intl.Collator();

export function sortSales({ formattedSales, filterOrderBy, isSector, isProduct }: Order) {
  if (filterOrderBy === 1 || filterOrderBy === 2) {
    const sign = filterOrderBy === 1 ? -1 : 1;
    const value = ({ current }: ISalesRecord) =>
      current.indicators.currentValue ?? Number.POSITIVE_INFINITY;
    // If neither row has a value, the difference is no number. The 0 then leaves both rows where they are.
    return formattedSales.sort((a, b) => sign * (value(a) - value(b) || 0));
  }
  const sign = filterOrderBy === 3 ? 1 : -1;
  const name = ({ info }: ISalesRecord) => sortNameOf(info, { isSector, isProduct });
  return formattedSales.sort((a, b) => sign * compareNames(name(a), name(b)));
}

/** The name that a row is shown under. A section's row also has its sector's name, and a product's has both. */
function sortNameOf(
  info: SalesInfo,
  { isSector, isProduct }: Pick<Order, 'isSector' | 'isProduct'>,
) {
  const { _materialName, _sectorName, _sectionName, _name } = info;
  if (isProduct) return _materialName || _name;
  return (isSector ? _sectorName : _sectionName) || _name;
}

/** From A to Z, rows without a name stand last. */
function compareNames(a: unknown, b: unknown): number {
  const hasA = typeof a === 'string';
  const hasB = typeof b === 'string';
  if (!hasA || !hasB) return Number(hasB) - Number(hasA);
  return collator.compare(a.toLocaleLowerCase(), b.toLocaleLowerCase());
}
