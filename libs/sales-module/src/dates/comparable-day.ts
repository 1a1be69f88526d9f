import { DAY_MS } from '@mobile/platform';

/** 1 Monday to 7 Sunday. */
const weekdayOf = (date: Date) => date.getUTCDay() || 7;

const addDays = (date: Date, days: number) => new Date(date.getTime() + days * DAY_MS);

const startOfDay = (date: Date) =>
  new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()));

const mondayOf = (date: Date) => addDays(startOfDay(date), 1 - weekdayOf(date));

/** ISO 8601: week 1 is the one with 4 January. */
const firstMonday = (year: number) => mondayOf(new Date(Date.UTC(year, 0, 4)));

/** A week belongs to the year of its Thursday. */
const yearOfWeek = (date: Date) => addDays(mondayOf(date), 3).getUTCFullYear();

const weekOf = (date: Date) =>
  Math.round((mondayOf(date).getTime() - firstMonday(yearOfWeek(date)).getTime()) / (7 * DAY_MS)) +
  1;

/** The day of last year with the same weekday and week. `date` is store time, as if it were UTC. */
export function mountWeekComparizon(date: Date): Date {
  const year = yearOfWeek(date) - 1;
  const week = weekOf(date);
  const found = addDays(firstMonday(year), (week - 1) * 7 + weekdayOf(date) - 1);
  // A year of 52 weeks has no day for week 53: the Monday after it stands in.
  return weekOf(found) === week ? found : firstMonday(year + 1);
}
