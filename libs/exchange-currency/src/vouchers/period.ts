/** Local midnight of the day so many days ago. */
export function getDaysAgoWithZeroTime(days = 3): Date {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - days);
}

export const getTodayWithZeroTime = (): Date => getDaysAgoWithZeroTime(0);

/** The period of who has chosen none: it moves on with the day, for service desks stay in this module for days. */
export const latestDays = (): Date[] => [getDaysAgoWithZeroTime(5), getTodayWithZeroTime()];

/** What a date field reports, as a period. Without a day it is today. */
export function convertValueToDataArray(value?: Date | Date[]): Date[] {
  if (Array.isArray(value)) return value;
  return [value ?? getTodayWithZeroTime()];
}

/** From the first day's beginning to the last day's end. */
export function wholeDays([first = getTodayWithZeroTime(), last = first]: Date[]): Date[] {
  const next = new Date(last.getFullYear(), last.getMonth(), last.getDate() + 1);
  return [first, new Date(next.getTime() - 1)];
}
