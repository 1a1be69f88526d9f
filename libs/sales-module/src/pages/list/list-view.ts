import { storeLabel } from '../../contexts/item';
import {
  type ContextKey,
  ctxBySector,
  ctxBySectorMap,
  type DataKey,
  flowTopic,
  isSectionContext,
  isSectorContext,
  prevCtx,
  sectorByCtx,
} from '../../contexts/screen-contexts';
import { cutTitle, formatTitle } from '../../figures/names';
import { numberIn } from '../../path/read-path';
import { type SalesInfo, UserPerm } from '../../records';
import type { Place } from '../../settings';
import type { CommonFilters } from '../../state/filters';
import { idIn } from '../../storage/history';

interface ListFacts {
  ctx: ContextKey;
  /** The level whose children are listed. */
  by?: string;
  all: CommonFilters;
  perm?: string;
  ids: Place['ids'];
  histContext: Place['histContext'];
  sectorId: number;
}

export type ListView = ReturnType<typeof viewOf>;

/** What a list shows, by its context and the chosen view. */
export function viewOf({ ctx, by, all, perm, ids, histContext, sectorId }: ListFacts) {
  const { commercialMode, resultContextBySector, visionType } = all;
  const isSections = isSectionContext(ctx);
  const isSectors = isSectorContext(ctx);
  /** The stores that sell one sector. */
  const isStoresView = ctx === 'sectors' && all.resultStoresBySector;
  const isBySector = commercialMode && resultContextBySector;
  const listsOwners = isSectors && resultContextBySector;

  const rows: DataKey = listsOwners
    ? ctxBySector[visionType]
    : isStoresView
      ? 'storesBySector'
      : ctx;
  const tabs = isStoresView
    ? 'sectors'
    : resultContextBySector
      ? sectorByCtx[visionType]
      : prevCtx[ctx];
  const measure: ContextKey = isStoresView
    ? 'storesBySector'
    : (isBySector && ctxBySectorMap[ctx]) || ctx;

  const ofPath = isBySector && by !== 'sector' ? ids.sector : idNamedBy();
  function idNamedBy() {
    const level = all.resultStoresBySector && by === 'store' ? 'sector' : by;
    return ids[level as keyof typeof ids];
  }
  const remembered = isBySector && by !== 'sector' ? idIn(histContext, ctx) || sectorId : undefined;

  return {
    ctx,
    rows,
    tabs: tabs as DataKey | undefined,
    measure,
    isSections,
    isSectors,
    isStoresView,
    isBySector,
    tabId: (isStoresView || isBySector || isSections ? '_sectorId' : '_id') as '_sectorId' | '_id',
    selectedId: numberIn(ofPath) ?? remembered,
    hasTabs: showsTabs(ctx, perm),
    title: titleOf(),
  };

  function titleOf(): string {
    if (isSections) return commercialMode ? 'Setor/Seções' : 'Seções';
    if (!isStoresView && !isBySector) return flowTopic[ctx] ?? '';
    if (!commercialMode || visionType === 3) return 'Setor/Lojas';
    return visionType === 1 ? 'Setor/Bandeiras' : 'Setor/Regionais';
  }
}

/** Nobody changes to a sibling of what their own scope begins with. */
function showsTabs(ctx: string, perm?: string): boolean {
  if (ctx === 'flags') return false;
  if (perm === UserPerm.regional) return ctx !== 'regionals';
  if (perm === UserPerm.comercial || perm === UserPerm.manager) return ctx !== 'stores';
  return perm === UserPerm.general || perm === UserPerm.director;
}

export function cardTitle(view: ListView, all: CommonFilters, info: SalesInfo): string {
  const { ctx, isSections, isSectors, isStoresView, isBySector } = view;
  const listsStores = isSectors && all.resultContextBySector && all.visionType === 3;
  if (isSections) return cutTitle(formatTitle(info._sectionName));
  if (listsStores || ctx === 'stores' || isStoresView) return cutTitle(storeLabel(info));
  const isSector = ctx === 'sectors' || (isSectors && !isBySector);
  return cutTitle(formatTitle(isSector ? info._sectorName : info._name));
}

export function tabLabel({ ctx, isSections, isStoresView, isBySector }: ListView, info: SalesInfo) {
  if (isBySector || isSections || isStoresView) return formatTitle(info._sectorName);
  if (ctx === 'sectorsByStore') return formatTitle(storeLabel(info));
  return formatTitle(ctx === 'sectors' ? info._storeIdName : info._name);
}

/** The chosen sibling first, the others as they come. */
export function chosenFirst<Row extends { info: SalesInfo }>(
  rows: Row[],
  isChosen: (info: SalesInfo) => boolean,
): Row[] {
  const chosen = rows.find(({ info }) => isChosen(info));
  return chosen ? [chosen, ...rows.filter((row) => row !== chosen)] : rows;
}
