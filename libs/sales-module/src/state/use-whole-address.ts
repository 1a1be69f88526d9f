import { useEffect } from 'react';
import { loadPhase } from '../data/load-phase';
import type { ISalesController } from '../records';
import { type Page, pathTo, withEntity } from '../screen/address';
import type { Screen } from '../screen/screen-of';
import { useSales, useSession } from './use-sales';

/** Sold everywhere: where no sector is known, its figures are. */
const USUAL_SECTOR = { _sectorId: 68 };

/**
 * An address that doesn't say whose figures it shows goes on to one that does: that of the first whom the user can change
 * to. Gives what is waited for until then.
 */
export function useWholeAddress({ ctx, lacks }: Screen): ISalesController | undefined {
  const { settings } = useSession().session;
  const { currentSales, history, address } = useSales();
  const { page, query } = address;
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
  return candidates && { ...candidates, isLoading: candidates.isLoading || first !== undefined };
}
