import { clock } from '@mobile/platform';

/** The day that an ISO text means by its date part, as this device's calendar has it. */
export function dayOf(date: string): Date | undefined {
  const day = new Date(`${date.slice(0, 10)}T00:00`);
  return Number.isNaN(day.getTime()) ? undefined : day;
}

const NOON = 12;

/**
 * An ISO text that means the day that was picked, in every time zone: by its date part, and as the instant that it names.
 * At midnight UTC the stores still have the evening before.
 */
export const textOf = (day: Date): string =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), NOON)).toISOString();

/** The store's day as such a text, the same one all day long. */
export const today = (): string => new Date(`${clock.todayDateString()}T${NOON}:00Z`).toISOString();
