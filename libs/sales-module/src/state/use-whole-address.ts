import { useEffect } from 'react';
import { loadPhase } from '../data/load-phase';
import type { ISalesController } from '../records';
import { type Page, pathTo, withEntity } from '../screen/address';
import type { Screen } from '../screen/screen-of';
import { useSales, useSession } from './use-sales';

/** Every store sells this sector. It is taken where there is no list of sectors to take the first from. */
const USUAL_SECTOR = { _sectorId: 68 };

/**
 * An address can lack the id of whose figures it shows (`lacks`), for instance after a filter has changed the view.
 * Then the first row that the user could change to is put into the address. Gives the data set that this waits for.
 */
export function useWholeAddress({ ctx, lacks }: Screen): ISalesController | undefined {
  const { settings } = useSession().session;
  const { currentSales, history, address } = useSales();
  const { page, query } = address;
  // With `hasPlainIds` the address is taken as it is: the module knows nothing of banners and regions.
  const isWhole = !lacks || settings.filters.hasPlainIds;
  const candidates = isWhole ? undefined : currentSales[lacks.rows];
  const level = lacks?.level;
  const isKnown = candidates && loadPhase(candidates) !== 'waiting';
  const first = candidates?.sales?.[0]?.info ?? (level === 'sector' ? USUAL_SECTOR : undefined);
  useEffect(() => {
    if (!level || !isKnown || !first) return;
    const next = pathTo(page as Page, ctx, withEntity(query, level, first));
    history.replace(`${settings.path}/${next}`);
  }, [level, isKnown, first, page, ctx, query, history, settings]);
  // As long as the address is about to change, the page shows that it loads.
  return candidates && { ...candidates, isLoading: candidates.isLoading || first !== undefined };
}
