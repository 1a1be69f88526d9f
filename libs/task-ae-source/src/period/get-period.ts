import { clock } from '@mobile/platform';

const DEFAULT_DAYS = 7;

function getDefaultStart(): Date {
  const date = clock.now();
  date.setDate(date.getDate() - DEFAULT_DAYS);
  return date;
}

function atTime(date: Date, hours: number, minutes: number): string {
  const time = new Date(date);
  time.setHours(hours, minutes);
  return time.toISOString();
}

/**
 * From 00:00 of the first day to 23:59 of the last, by the clock of this device, as in the calendar. Without days it is
 * the last week.
 */
export const getPeriod = (first = getDefaultStart(), last = clock.now()): string[] => [
  atTime(first, 0, 0),
  atTime(last, 23, 59),
];
