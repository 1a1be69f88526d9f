import { numberIn } from '../../path/read-path';
import { type ISalesRecord, type SalesInfo, UserPerm } from '../../records';
import type { SalesFacts } from '../../settings';
import type { CommonFilters } from '../../state/filters';
import type { CurrentSales } from '../../state/use-sales';
import type { ListView } from './list-view';

interface Scope {
  entry: SalesFacts['entry'];
  currentSales: Pick<CurrentSales, 'flags' | 'regionals' | 'stores'>;
}

type Test = (info: SalesInfo) => boolean;

const isAmong = (sales: ISalesRecord[] | undefined, key: '_id' | '_storeIdName'): Test => {
  const known = new Set(sales?.map(({ info }) => info[key]));
  return (info) => known.has(info[key]);
};

/** The rows of a list that the user may see and has chosen. */
export function shownRows(
  sales: ISalesRecord[],
  view: ListView,
  all: CommonFilters,
  scope: Scope,
): ISalesRecord[] {
  const tests = [
    view.isSectors && view.isBySector && isOwn(scope, all),
    view.ctx === 'sectors' && !view.isStoresView && isChosenSector(all),
    view.isStoresView && isOwnStore(scope),
  ].filter((test) => test !== false);
  return tests.length ? sales.filter(({ info }) => tests.every((test) => test(info))) : sales;
}

const isChosenSector = ({ sectorFilter }: CommonFilters): Test | false =>
  sectorFilter.length > 0 && (({ _sectorId = 0 }) => sectorFilter.includes(_sectorId));

function isOwnStore({ entry, currentSales }: Scope): Test {
  if (entry.perm !== UserPerm.manager) return isAmong(currentSales.stores.sales, '_storeIdName');
  return ({ _storeIdName = '' }) => entry.stores?.includes(_storeIdName) ?? false;
}

function isOwn({ entry, currentSales }: Scope, { visionType }: CommonFilters): Test | false {
  const { flags, regionals, stores } = currentSales;
  switch (entry.perm) {
    case UserPerm.manager:
      return false;
    case UserPerm.regional:
      return visionType === 2
        ? isAmong(regionals.sales, '_id')
        : isAmong(stores.sales, '_storeIdName');
    case UserPerm.comercial:
      if (visionType === 1) return ({ _id }) => _id === numberIn(entry.flagIdDefaultStore);
      break;
    default:
      if (visionType === 1) return isAmong(flags.sales, '_id');
  }
  return visionType === 2 ? isAmong(regionals.sales, '_id') : isAmong(stores.sales, '_storeIdName');
}
