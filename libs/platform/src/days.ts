import { clock } from './clock';

/** Milliseconds. */
export const HOUR = 60 * 60_000;
export const DAY = 24 * HOUR;

/**
 * Days of the calendar from the store's day to another: 1 is tomorrow, -1 yesterday, whatever the time.
 * @param day "YYYY-MM-DD", as are the first letters of an ISO text
 */
export const daysUntil = (day: string, from = clock.todayDateString()): number =>
  (Date.parse(day.slice(0, 10)) - Date.parse(from.slice(0, 10))) / DAY;
