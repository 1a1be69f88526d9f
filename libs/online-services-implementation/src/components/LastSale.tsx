import { XSkeleton, XText } from '@team_tovi/kelpa';
import { displaysDateAndTime as lastSaleTexts } from '../dates/last-sale';
import type { ServiceRow } from '../figures/service-rows';

interface LastSaleProps {
  /** The store's services. The one that was sold last comes first, and its `_lastUpdate` is the time of that sale. */
  rows: ServiceRow[];
  isLoading: boolean;
}

/** When the store last sold a service. */
export function LastSale({ rows, isLoading }: LastSaleProps) {
  const { lastUpdate: lastSale } = lastSaleTexts(rows[0]?.info._lastUpdate);
  if (!lastSale) return null;
  if (isLoading) return <XSkeleton type="text" size="s" />;
  return <XText fontSize={12}>{lastSale}</XText>;
}
