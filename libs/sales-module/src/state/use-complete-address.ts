import { useEffect } from 'react';
import { loadStatus } from '../data/load-status';
import type { ISalesController } from '../records';
import { type Page, pathTo, withRowIds } from '../screen/address';
import type { SalesScreen } from '../screen/sales-screen';
import { useSales, useSession } from './use-sales';

/** Every store sells this sector. It is taken where there is no list of sectors to take the first from. */
const USUAL_SECTOR = { _sectorId: 68 };

/**
 * An address can lack the id of whose figures it shows (`missingId`), for instance after a filter has changed the view.
 * Then the first row that the user could change to is put into the address. Gives the data set that this waits for.
 */
export function useCompleteAddress({ ctx, missingId }: SalesScreen): ISalesController | undefined {
  const { settings } = useSession().session;
  const { currentSales, history, address } = useSales();
  const { page, idsSegment } = address;
  // With `hasPlainIdsInAddress` the address is taken as it is: the module knows nothing of banners and regions.
  const isWhole = !missingId || settings.filters.hasPlainIdsInAddress;
  const candidates = isWhole ? undefined : currentSales[missingId.dataKey];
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
