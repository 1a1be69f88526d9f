import { useEffect } from 'react';
import { loadStatus } from '../data/load-status';
import type { ISalesController } from '../records';
import { type Page, pathTo, withRowIds } from '../screen/address';
import type { SalesScreen } from '../screen/sales-screen';
import { useSales, useSession } from './use-sales';

/** Every store sells this sector. It stands in where the list of sectors is empty or could not be loaded. */
const USUAL_SECTOR = { _sectorId: 68 };

/**
 * An address that lacks the id of whose figures it shows (`missingId`), such as "products/customList/flagId=", gets
 * that of the first banner, region, store or sector. Returns their list, for the page to wait for.
 */
export function useCompleteAddress({ ctx, missingId }: SalesScreen): ISalesController | undefined {
  const { settings } = useSession().session;
  const { currentSales, history, address } = useSales();
  const { page, idsSegment } = address;
  // The online services leave "products/customList/0" as it is.
  const isComplete = !missingId || settings.filters.cannotLoadBanners;
  const candidates = isComplete ? undefined : currentSales[missingId.dataKey];
  const level = missingId?.level;
  const isKnown = candidates && loadStatus(candidates) !== 'loading';
  const first = candidates?.sales?.[0]?.info ?? (level === 'sector' ? USUAL_SECTOR : undefined);
  useEffect(() => {
    if (!level || !isKnown || !first) return;
    const next = pathTo(page as Page, ctx, withRowIds(idsSegment, level, first));
    history.replace(`${settings.path}/${next}`);
  }, [level, isKnown, first, page, ctx, idsSegment, history, settings]);
  // As long as the address is about to change, the page shows that it loads.
  return candidates && { ...candidates, isLoading: candidates.isLoading || first !== undefined };
}
