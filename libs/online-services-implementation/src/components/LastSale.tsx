import { XSkeleton, XText } from '@team_tovi/kelpa';
import { lastSaleTexts } from '../dates/last-sale';
import type { ServiceRow } from '../figures/service-rows';

interface LastSaleProps {
  /** The store's services. The one that was sold last is the first, at its `_lastUpdate`. */
  rows: ServiceRow[];
  isLoading: boolean;
}

/** When the store last sold a service. Until that is known, it has no placeholder either. */
export function LastSale({ rows, isLoading }: LastSaleProps) {
  const { lastUpdate: lastSale } = lastSaleTexts(rows[0]?.info._lastUpdate);
  if (!lastSale) return null;
  if (isLoading) return <XSkeleton type="text" size="s" />;
  return <XText fontSize={12}>{lastSale}</XText>;
}
