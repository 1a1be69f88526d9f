import { clock } from './clock';

export const HOUR_MS = 60 * 60_000;
export const DAY_MS = 24 * HOUR_MS;

/**
 * Calendar days from the store's today: 1 for tomorrow, -1 for yesterday. NaN for a day that can't be read.
 * @param day a text that begins with "YYYY-MM-DD". Of an ISO text with a time, the day in UTC counts
 */
export const daysUntil = (day: string, from = clock.todayDateString()): number =>
  (Date.parse(day.slice(0, 10)) - Date.parse(from.slice(0, 10))) / DAY_MS;
