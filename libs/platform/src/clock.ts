import { toStoreTime } from './store-time';

let fixed: Date | undefined;

export const clock = {
  now(): Date {
    return fixed ? new Date(fixed) : new Date();
  },
  /** The time on the store's clock. Only the UTC methods of the date give it, such as `getUTCHours`. */
  today(): Date {
    return toStoreTime(clock.now());
  },
  todayDateString(): string {
    return clock.today().toISOString().slice(0, 10);
  },
  /** Whether a date is today in the store. False for a date that can't be read. */
  isToday(date: string): boolean {
    const instant = Date.parse(date);
    if (Number.isNaN(instant)) return false;
    return toStoreTime(instant).toISOString().startsWith(clock.todayDateString());
  },
  /** For tests: holds the time still, or lets it run again. */
  set(time?: Date): void {
    fixed = time;
  },
};
