/** The beginning of a day some days ago, in the device's time zone. No page of this app leaves `days` out. */
export function getDaysAgoWithZeroTime(days = 3): Date {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - days);
}

export const getTodayWithZeroTime = (): Date => getDaysAgoWithZeroTime(0);

/** Until the user chooses a period: today and the 5 days before. */
export const getDefaultPeriod = (): Date[] => [getDaysAgoWithZeroTime(5), getTodayWithZeroTime()];

/** An empty date field means today. */
export function convertValueToDataArray(value?: Date | Date[]): Date[] {
  if (Array.isArray(value)) return value;
  return [value ?? getTodayWithZeroTime()];
}

/** The period to the end of its last day. The first day is whole already: date fields give its midnight. */
export function toWholeDays([first = getTodayWithZeroTime(), last = first]: Date[]): Date[] {
  const next = new Date(last.getFullYear(), last.getMonth(), last.getDate() + 1);
  return [first, new Date(next.getTime() - 1)];
}
