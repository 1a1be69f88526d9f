import { clock } from '@mobile/platform';

const DAYS = 7;

function at(hours: number, minutes: number, daysAgo = 0): string {
  const date = clock.now();
  date.setDate(date.getDate() - daysAgo);
  date.setHours(hours, minutes);
  return date.toISOString();
}

/** The period that the management view starts with: the last days up to tonight, by the clock of this device. */
export const DEFAULT_INTERVAL = [at(0, 0, DAYS), at(23, 59)];
