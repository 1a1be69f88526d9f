import { XSkeleton, XText } from '@team_tovi/kelpa';
import { displaysDateAndTime } from '../dates/last-sale';
import type { ServiceRow } from '../figures/service-rows';

/** When the store last sold a service. */
export function LastSale({ rows, isLoading }: { rows: ServiceRow[]; isLoading: boolean }) {
  const { lastUpdate } = displaysDateAndTime(rows[0]?.info._lastUpdate);
  if (!lastUpdate) return null;
  if (isLoading) return <XSkeleton type="text" size="s" />;
  return <XText fontSize={12}>{lastUpdate}</XText>;
}
