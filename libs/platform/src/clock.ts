import { toStoreTime } from './store-time';

let fixed: Date | undefined;

export const clock = {
  now(): Date {
    return fixed ? new Date(fixed) : new Date();
  },
  /** The time in the store, in the date's UTC fields: `getUTCHours` and such. */
  today(): Date {
    return toStoreTime(clock.now());
  },
  todayDateString(): string {
    return clock.today().toISOString().slice(0, 10);
  },
  /**
   * Takes a date with its time of day: a day alone would count as midnight in UTC, which is the evening before in the
   * store. False for a date that can't be read.
   */
  isToday(dateTime: string): boolean {
    const instant = Date.parse(dateTime);
    if (Number.isNaN(instant)) return false;
    return toStoreTime(instant).toISOString().startsWith(clock.todayDateString());
  },
  /**
   * Milliseconds. If the phone's clock was set back since, that counts as time that has passed: so old data is
   * refreshed.
   */
  elapsedSince(then: number): number {
    return Math.abs(clock.now().getTime() - then);
  },
  /** For tests: holds the time still, or lets it run again. */
  set(time?: Date): void {
    fixed = time;
  },
};
