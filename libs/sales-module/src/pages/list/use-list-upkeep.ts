import { useEffect } from 'react';
import { basicContexts, isSectorContext, type Vision } from '../../contexts/screen-contexts';
import { withId } from '../../path/query';
import { numberIn } from '../../path/read-path';
import { useSales, useSession } from '../../state/use-sales';
import { idIn } from '../../storage/history';
import type { ListView } from './list-view';

const VISION_OF: Partial<Record<string, Vision>> = {
  sectorsByFlag: 1,
  sectorsByRegional: 2,
  sectorsByStore: 3,
};

/** Sold everywhere: where no sector is known yet, its figures are. */
const USUAL_SECTOR = 68;

/** Keeps the vision type, the address and the remembered choices in step with the list that is open. */
export function useListUpkeep(view: ListView, query: string | undefined, by: string | undefined) {
  const { settings } = useSession().session;
  const { filters, setFilters, ids, history, currentSales } = useSales();
  const { commercialMode, visionType, resultContextBySector } = filters.all;
  const vision = commercialMode ? VISION_OF[view.ctx] : undefined;

  useEffect(() => {
    if (!vision || vision === visionType) return;
    setFilters((now) => ({ ...now, all: { ...now.all, visionType: vision } }));
  }, [vision, visionType, setFilters]);

  const isOfOneSector = view.isStoresView || (view.isSectors && resultContextBySector);
  const lacksSector =
    isOfOneSector && query !== undefined && !ids.sector && !settings.filters.hasPlainIds;
  const { sales, isLoading } = currentSales[view.tabs ?? 'sectors'];
  const firstSector = sales?.[0]?.info._sectorId ?? (isLoading ? undefined : USUAL_SECTOR);
  useEffect(() => {
    if (!lacksSector || firstSector === undefined) return;
    const next = withId(query, 'sectorId', firstSector);
    history.replace(`${settings.path}/list/${view.ctx}/${by}/${next}`);
  }, [lacksSector, firstSector, query, history, settings, view.ctx, by]);

  usePlaceholdersEnd();
  useFirstChoices(view);
}

const SETTLED = 1000;

/** Opened by its address, a list is the first screen, whose placeholders nobody else ends. */
function usePlaceholdersEnd() {
  const { setLoading } = useSales();
  useEffect(() => {
    const timer = setTimeout(() => setLoading(false), SETTLED);
    return () => clearTimeout(timer);
  }, [setLoading]);
}

/** What the user has not chosen yet is remembered as the first of its level. */
function useFirstChoices({ ctx, isStoresView }: ListView) {
  const { session } = useSession();
  const { currentSales, filters, ids, saveAllCtx, setSectorId } = useSales();
  const { commercialMode } = filters.all;
  const own = currentSales[ctx];
  const isRemembered = basicContexts.includes(ctx) || isSectorContext(ctx);
  const first = own.sales?.[0]?.info;

  useEffect(() => {
    if (!isRemembered || !own.responseStatus || idIn(session.history(), ctx)) return;
    const id = (basicContexts.includes(ctx) ? first?._id : first?._sectorId) ?? 0;
    setSectorId(id);
    void saveAllCtx({ ctx, id });
  }, [isRemembered, own.responseStatus, first, session, ctx, setSectorId, saveAllCtx]);

  const firstSector = currentSales.sectors.sales?.[0]?.info._sectorId;
  const storeId = numberIn(ids.store);
  const store = currentSales.stores.sales?.find(({ info }) => info._id === storeId)?.info;
  const flagId = store?._flagId;
  const isActive = !commercialMode && !isStoresView;
  useEffect(() => {
    if (isActive && firstSector) void saveAllCtx({ ctx: 'sectors', id: firstSector });
  }, [isActive, firstSector, saveAllCtx]);
  useEffect(() => {
    if (!isActive || !firstSector || !flagId) return;
    const isKnown = idIn(session.history(), 'flags');
    if (!isKnown || ctx === 'sectors') void saveAllCtx({ ctx: 'flags', id: flagId });
  }, [isActive, firstSector, flagId, ctx, session, saveAllCtx]);
}
