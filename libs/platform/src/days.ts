import { clock } from './clock';

/** Milliseconds. */
export const HOUR = 60 * 60_000;
export const DAY = 24 * HOUR;

/**
 * Calendar days from the store's today until another day: 1 for tomorrow, -1 for yesterday, whatever the time of day.
 * NaN for a day that can't be read.
 * @param day begins with "YYYY-MM-DD", as an ISO text does, which then counts by its day in UTC
 * @param from the day to count from, if not today
 */
export const daysUntil = (day: string, from = clock.todayDateString()): number =>
  (Date.parse(day.slice(0, 10)) - Date.parse(from.slice(0, 10))) / DAY;
