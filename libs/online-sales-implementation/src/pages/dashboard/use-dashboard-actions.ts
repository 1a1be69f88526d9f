import {
  addStack,
  type ContextKey,
  contextByVisionType,
  currentNextCtx,
  idxProductsByCtx,
  isSectionContext,
  isSectorContext,
  queryOf,
  type SalesInfo,
  sectorByCtx,
  toCtxIdMap,
  useOpenFilter,
  useSales,
  withSector,
} from '@mobile/sales-module';
import { path as root } from '../../path';
import { nextLevel, siblingAddress } from './addresses';
import type { DashboardView } from './dashboard-view';

const LEVELS: Partial<Record<string, string>> = {
  stores: 'store',
  sectors: 'sector',
  flags: 'flag',
  regionals: 'regional',
};

/** What taps on a dashboard lead to. */
export function useDashboardActions(ctx: ContextKey, { idKey }: DashboardView) {
  const sales = useSales();
  const openFilter = useOpenFilter(ctx);
  const { filters, history, path, ids, saveAllCtx } = sales;
  const { commercialMode, resultContextBySector, visionType } = filters.all;
  const isSections = isSectionContext(ctx);

  /** Where the measure of the next screen is kept. */
  const nextFilters = (): ContextKey => {
    if (!isSections) return currentNextCtx[ctx] ?? ctx;
    return commercialMode ? idxProductsByCtx[visionType] : 'products';
  };

  function openNext(measure: number, row: SalesInfo) {
    const next = nextFilters();
    sales.setFilters((now) => ({ ...now, [next]: { ...now[next], seeBy: measure } }));
    if (ctx === 'flags') sales.setFlagId(row._id ?? 0);
    void addStack();
    history.push(`${root}/${nextLevel(ctx, withSector(row, ids), path)}`);
  }

  function rememberSibling(info: SalesInfo) {
    if (visionType !== 2 && !resultContextBySector) {
      const ofSector = ctx === 'sectors' || isSectorContext(ctx);
      void saveAllCtx({ ctx, id: (ofSector ? info._sectorId : info._id) ?? 0 });
    } else if (commercialMode && resultContextBySector) {
      sales.setStoreId(visionType === 3 ? (info._id ?? 0) : 0);
      if (visionType === 3) return;
      void saveAllCtx({ ctx: contextByVisionType[visionType], id: info._id ?? 0 });
    }
  }

  function openSibling(info: SalesInfo) {
    const key = commercialMode
      ? (resultContextBySector ? contextByVisionType : sectorByCtx)[visionType]
      : ctx;
    const ofSector = key === 'sectors' || isSectorContext(key);
    const name = ofSector ? info._sectorName : key === 'stores' ? info._storeIdName : info._name;
    sales.setBreadCrumbs((now) => ({ ...now, [key]: name ?? '' }));
    rememberSibling(info);

    const ofPlainSector = commercialMode && !resultContextBySector && !isSections;
    const kind = LEVELS[ctx] ?? ctx;
    const parameter = ofPlainSector ? 'sectorId' : (toCtxIdMap[kind] ?? '');
    history.replace(`${root}/${siblingAddress(ctx, parameter, info[idKey], path)}`);
  }

  const openShares = (menu: object[], invoiceTypes: object[]) =>
    history.push(`${root}/participation/${ctx}/${queryOf(path)}`, { invoiceTypes, menu });

  return { openNext, openSibling, openFilter, openShares };
}
