import { clock } from '@mobile/platform';

const DAYS = 7;

function lastDays(): Date {
  const date = clock.now();
  date.setDate(date.getDate() - DAYS);
  return date;
}

function at(date: Date, hours: number, minutes: number): string {
  const time = new Date(date);
  time.setHours(hours, minutes);
  return time.toISOString();
}

/** From 00:00 of the first day to 23:59 of the last, by the clock of this device. Without days it is the last week. */
export const wholeDays = (first = lastDays(), last = clock.now()): string[] => [
  at(first, 0, 0),
  at(last, 23, 59),
];
