/** What callers hand over as days: dates, ISO texts, or a list of up to two. */
export type DayValue = Date | string | null | undefined;
export type Days = DayValue | DayValue[];

/** By this device's calendar. */
export const startOfDay = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate());

export function parseDays(value: Days): Date[] {
  const list = Array.isArray(value) ? value : [value];
  return list.flatMap((item) => {
    if (!item) return [];
    // A date without a time names a day, not the moment when it began in Greenwich.
    const isDay = typeof item === 'string' && /^\d{4}-\d\d-\d\d$/.test(item);
    const date = new Date(isDay ? `${item}T00:00` : item);
    return Number.isNaN(date.getTime()) ? [] : [startOfDay(date)];
  });
}

export const formatDays = (days: Date[]) =>
  days.map((day) => day.toLocaleDateString('pt-BR', DAY_FIRST)).join(' - ');

const DAY_FIRST = { day: '2-digit', month: '2-digit', year: 'numeric' } as const;

/** A tap in a range: the first day, then the other end, then a new range. */
export function pickInRange(range: Date[], day: Date): Date[] {
  const [first, second] = range;
  if (!first || second) return [day];
  return first <= day ? [first, day] : [day, first];
}

/** How many weeks the day's month touches. */
export function countWeeks(day: Date): number {
  const before = new Date(day.getFullYear(), day.getMonth(), 1).getDay();
  const days = new Date(day.getFullYear(), day.getMonth() + 1, 0).getDate();
  return Math.ceil((before + days) / 7);
}
