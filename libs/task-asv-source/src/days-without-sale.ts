import { clock, daysUntil, toStoreTime } from '@mobile/platform';
import type { IWithoutSale } from './without-sale';

/** Counts if nobody knows the last sale: the alert is raised after 45 days without any. */
const DAYS_IF_UNKNOWN = 45;

/** From the last sale to the day on which the alert was raised. */
export function countDaysWithoutSale({ last_sale_date, created_at }: IWithoutSale): number {
  const lastSale = new Date(last_sale_date ?? '');
  if (Number.isNaN(lastSale.getTime())) return DAYS_IF_UNKNOWN;
  // The last sale counts with the day that the service has written. The alert's time is turned into the store's day.
  const raised = toStoreTime(created_at ? Date.parse(created_at) : clock.now());
  return daysUntil(raised.toISOString(), lastSale.toISOString());
}
