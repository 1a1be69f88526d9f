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
    return formattedSales.sort((a, b) => sign * (value(a) - value(b) || 0));
  }
  const sign = filterOrderBy === 3 ? 1 : -1;
  return formattedSales.sort((a, b) => {
    const key = nameKey(a.info, b.info, { isSector, isProduct });
    return sign * compareNames(a.info[key], b.info[key]);
  });
}

function nameKey(a: SalesInfo, b: SalesInfo, list: Pick<Order, 'isSector' | 'isProduct'>) {
  const haveBoth = (key: '_sectorName' | '_materialName') => a[key] && b[key];
  if (!haveBoth('_sectorName') && !haveBoth('_materialName')) return '_name';
  if (list.isProduct) return '_materialName';
  return list.isSector ? '_sectorName' : '_name';
}

/** What has no name stands last. */
function compareNames(a: unknown, b: unknown): number {
  const hasA = typeof a === 'string';
  const hasB = typeof b === 'string';
  if (!hasA || !hasB) return Number(hasB) - Number(hasA);
  return collator.compare(a.toLocaleLowerCase(), b.toLocaleLowerCase());
}
