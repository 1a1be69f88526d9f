import { daysUntil } from '@mobile/platform';

/** Whether goods expire between today and this number of days later, by the store's calendar. */
export function isValidWithin(validUntil: string, days: number): boolean {
  const left = daysUntil(validUntil);
  // One day means today alone, as 0 days do.
  const mostLeft = days > 1 ? days : 0;
  return left >= 0 && left <= mostLeft;
}
