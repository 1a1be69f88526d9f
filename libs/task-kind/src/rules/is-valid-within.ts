import { daysUntil } from '@mobile/platform';

/** Whether goods run out today or in so many days, by the store's calendar; what is past doesn't count. */
export function isValidWithin(validUntil: string, days: number): boolean {
  const left = daysUntil(validUntil);
  return left >= 0 && left <= (days > 1 ? days : 0);
}
