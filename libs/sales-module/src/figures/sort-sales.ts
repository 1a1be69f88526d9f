import type { ISalesRecord, SalesInfo } from '../records';

/** The codes of the filter "Ordenar por", as they are stored. */
export const OrderBy = { largestFirst: 1, smallestFirst: 2, fromAToZ: 3, fromZToA: 4 } as const;

interface Order {
  formattedSales: ISalesRecord[];
  /** An `OrderBy`. Other apps may give none, and expect the rows from Z to A. */
  filterOrderBy?: number;
  isSector?: boolean;
  isProduct?: boolean;
}

const collator = new Intl.Collator();

export function sortSales({ formattedSales, filterOrderBy, isSector, isProduct }: Order) {
  if (filterOrderBy === OrderBy.largestFirst || filterOrderBy === OrderBy.smallestFirst) {
    const sign = filterOrderBy === OrderBy.largestFirst ? -1 : 1;
    const value = ({ current }: ISalesRecord) =>
      current.indicators.currentValue ?? Number.POSITIVE_INFINITY;
    // Rows of other apps may lack a value, and count as the largest. Two of them (`|| 0`) stay in place.
    return formattedSales.sort((a, b) => sign * (value(a) - value(b) || 0));
  }
  const sign = filterOrderBy === OrderBy.fromAToZ ? 1 : -1;
  const name = ({ info }: ISalesRecord) => sortNameOf(info, { isSector, isProduct });
  return formattedSales.sort((a, b) => sign * compareNames(name(a), name(b)));
}

/** A section's row also has its sector's name, and a product's has both. */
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
