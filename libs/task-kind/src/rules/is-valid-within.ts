import { clock } from '@mobile/platform';

const DAY = 86_400_000;

/** Whether goods run out today or in so many days, by the store's calendar; what is past doesn't count. */
export function isValidWithin(validUntil: string, days: number): boolean {
  const ahead = days > 1 ? days * DAY : 0;
  const lastDay = new Date(clock.today().getTime() + ahead).toISOString().slice(0, 10);
  return validUntil >= clock.todayDateString() && validUntil <= lastDay;
}
