import { atStore, clock } from '@mobile/platform';
import type { IWithoutSale } from './without-sale';

const DAY = 86_400_000;
/** After so many days the alert is raised for products whose last sale nobody knows. */
const UNKNOWN = 45;

const dayOf = (time: number) => Math.floor(time / DAY);

/** Counted up to the day on which the alert was raised. */
export function daysWithoutSale({ last_sale_date, created_at }: IWithoutSale): number {
  const lastSale = Date.parse(last_sale_date ?? '');
  if (Number.isNaN(lastSale)) return UNKNOWN;
  const raised = created_at ? Date.parse(created_at) : clock.now().getTime();
  return dayOf(atStore(raised).getTime()) - dayOf(lastSale);
}
