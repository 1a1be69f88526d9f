import {
  contextByVisionType,
  isSectionContext,
  logByContext,
  prevCtx,
  sectorByCtx,
} from '../../contexts/screen-contexts';
import { withSector } from '../../path/with-sector';
import type { ISalesRecord, SalesInfo } from '../../records';
import { useOpenFilter } from '../../state/use-open-filter';
import { useSales, useSession } from '../../state/use-sales';
import { addStack } from '../../storage/step-counter';
import { dashboardAddress, siblingAddress } from './addresses';
import type { ListView } from './list-view';

/** What taps on a list lead to: they remember the choice, then go on. */
export function useListActions(
  view: ListView,
  here: { by?: string; query?: string },
  sales: ISalesRecord[] = [],
) {
  const { ctx, isSections, isSectors, isStoresView, isBySector } = view;
  const { path } = useSession().session.settings;
  const state = useSales();
  const openFilter = useOpenFilter(ctx);
  const { filters, history, ids, saveAllCtx, setBreadCrumbs } = state;
  const { commercialMode, resultContextBySector, visionType } = filters.all;
  const remember = (key: string, info: SalesInfo, isSector: boolean) => {
    const owner = key === 'stores' ? info._storeIdName : info._name;
    const ofSector = isSector || key === 'sectors';
    const name = isSectionContext(key) ? info._sectionName : ofSector ? info._sectorName : owner;
    setBreadCrumbs((now) => ({ ...now, [key]: name ?? '' }));
  };

  const above = prevCtx[ctx] ?? ctx;

  /** The level whose name a tab changes. */
  function tabKey(): string {
    if (isStoresView) return 'sectors';
    if (isSections || !commercialMode) return above;
    return resultContextBySector ? ctx : contextByVisionType[visionType];
  }

  function openTab(info: SalesInfo) {
    if (ctx === 'regionals') state.setFlagId(info._id ?? 0);
    const listsSectors = isStoresView || isSections;
    remember(tabKey(), info, listsSectors || resultContextBySector);
    state.simulateReload();
    const saved = isStoresView ? 'sectors' : isBySector ? ctx : above;
    const id = listsSectors || isBySector ? info._sectorId : info._id;
    void saveAllCtx({ ctx: saved, id: id ?? 0 });
    const address = siblingAddress(view, info, here);
    if (address) history.replace(`${path}/${address}`);
  }

  function openCard(row: SalesInfo) {
    const info = withSector(row, ids);
    state.analytics(logByContext[ctx]);
    if (isBySector && visionType === 3) state.setStoreId(info._id ?? 0);

    const key = !commercialMode
      ? ctx
      : (resultContextBySector ? contextByVisionType : sectorByCtx)[visionType];
    remember(key, info, commercialMode && !resultContextBySector);
    if (isStoresView) remember('stores', info, false);

    if (!commercialMode && !resultContextBySector) {
      const ofSector = isSectors || ctx === 'sectors';
      const id = isSections ? info._sectionId : ofSector ? info._sectorId : info._id;
      void saveAllCtx({ ctx, id: id ?? 0 });
    } else if (isBySector && visionType !== 3) {
      void saveAllCtx({ ctx: contextByVisionType[visionType], id: info._id ?? 0 });
    }
    void addStack();
    history.push(`${path}/${dashboardAddress(view, info, here, resultContextBySector)}`);
  }

  return { openTab, openCard, openFilter: () => openFilter(sales) };
}
