import { clock, daysUntil, toStoreTime } from '@mobile/platform';
import type { IWithoutSale } from './without-sale';

/** The days that the alert tells if nobody knows the last sale. It is raised after 45 days without any sale. */
const DAYS_IF_UNKNOWN = 45;

/** Days from the last sale to the day on which the alert was raised. */
export function countDaysWithoutSale({ last_sale_date, created_at }: IWithoutSale): number {
  const lastSale = new Date(last_sale_date ?? '');
  if (Number.isNaN(lastSale.getTime())) return DAYS_IF_UNKNOWN;
  // The last sale counts with the day that the service has written. The alert's time is turned into the store's day.
  const raised = toStoreTime(created_at ? Date.parse(created_at) : clock.now());
  return daysUntil(raised.toISOString(), lastSale.toISOString());
}
