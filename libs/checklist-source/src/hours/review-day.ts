import { clock } from '@mobile/platform';

/** The day in the date part of an ISO text, as the date picker takes it: midnight by this device's clock. */
export function parseDay(date: string): Date | undefined {
  const day = new Date(`${date.slice(0, 10)}T00:00`);
  return Number.isNaN(day.getTime()) ? undefined : day;
}

const NOON = 12;

/**
 * A picked day as an ISO text, at noon UTC. At that instant all stores have the same date as the text says; at midnight
 * UTC they still have the evening before.
 */
export const formatDay = (day: Date): string =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), NOON)).toISOString();

/** Today in the store as such a text. It stays the same all day long. */
export const formatToday = (): string =>
  new Date(`${clock.todayDateString()}T${NOON}:00Z`).toISOString();
