import {
  type ContextKey,
  contextByVisionType,
  ctxBySector,
  type DataKey,
  type ISalesRecord,
  idIn,
  isSectionContext,
  itemIdKey,
  levelByVisionType,
  numberIn,
  type SalesInfo,
  UserPerm,
  type useSales,
} from '@mobile/sales-module';

type Sales = Pick<
  ReturnType<typeof useSales>,
  'path' | 'ids' | 'filters' | 'histContext' | 'initStateRouter' | 'currentSales'
>;

const LEVELS: Partial<Record<string, 'flag' | 'regional' | 'store' | 'sector'>> = {
  flags: 'flag',
  regionals: 'regional',
  stores: 'store',
  sectors: 'sector',
};

/** Which figures a dashboard shows, and of whom. */
export function dashboardView(
  ctx: ContextKey,
  { path, ids, filters }: Omit<Sales, 'currentSales'>,
) {
  const { commercialMode, resultContextBySector, visionType } = filters.all;
  const isSections = isSectionContext(ctx);
  const isBySector = commercialMode && resultContextBySector;
  const listsOwners = isBySector && !isSections;
  const owner = levelByVisionType[visionType];
  const level = isSections
    ? 'section'
    : commercialMode
      ? isBySector
        ? owner
        : 'sector'
      : (LEVELS[ctx] ?? 'sector');
  const bySector = listsOwners ? ctxBySector[visionType] : undefined;
  const data: DataKey = path.includes('resume') ? 'storesByModal' : (bySector ?? ctx);
  return {
    data,
    /** Whose measure the figures are of, and the texts with them. */
    measure: filters[bySector ?? ctx].seeBy,
    idKey: itemIdKey(ctx, filters.all),
    currentId: numberIn(ids[level]) ?? 0,
    isBySector,
  };
}

export type DashboardView = ReturnType<typeof dashboardView>;

const isAmong = (sales: ISalesRecord[] | undefined, { _id }: SalesInfo) =>
  sales?.some(({ info }) => info._id === _id) ?? false;

/** Whether the user may change to a sibling. */
export function maySee(
  { data, isBySector }: DashboardView,
  { filters, histContext, initStateRouter, currentSales }: Sales,
): (info: SalesInfo) => boolean {
  const { visionType } = filters.all;
  const { perm } = initStateRouter;
  if (isBySector && visionType === 1 && perm === UserPerm.comercial) {
    const flag = idIn(histContext, contextByVisionType[1]);
    return ({ _id }) => _id === flag;
  }
  if (data === 'regionals' || data === 'regionalsBySector') {
    return visionType === 2 ? (info) => isAmong(currentSales.regionals.sales, info) : () => true;
  }
  if (isBySector && visionType === 1 && perm === UserPerm.director) {
    return (info) => isAmong(currentSales.flags.sales, info);
  }
  return () => true;
}
