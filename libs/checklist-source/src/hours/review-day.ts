import { clock } from '@mobile/platform';

/** From a date in ISO format, as the date picker takes a day: midnight by this device's clock. */
export function parseDay(date: string): Date | undefined {
  const day = new Date(`${date.slice(0, 10)}T00:00`);
  return Number.isNaN(day.getTime()) ? undefined : day;
}

const NOON = 12;

/**
 * A picked day in ISO format, at noon UTC. All stores have the same date then; at midnight UTC they still have the
 * evening before.
 */
export const formatDay = (day: Date): string =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), NOON)).toISOString();

/** Today in the store, in the same format. It stays the same all day long. */
export const formatToday = (): string =>
  new Date(`${clock.todayDateString()}T${NOON}:00Z`).toISOString();
