import { atStore } from './store-time';

let fixed: Date | undefined;

export const clock = {
  now(): Date {
    return fixed ? new Date(fixed) : new Date();
  },
  /** Now, in store time. */
  today(): Date {
    return atStore(clock.now());
  },
  todayDateString(): string {
    return clock.today().toISOString().slice(0, 10);
  },
  /** Whether it is of the store's day. A date that can't be read is of none. */
  isToday(date: string): boolean {
    const instant = Date.parse(date);
    if (Number.isNaN(instant)) return false;
    return atStore(instant).toISOString().startsWith(clock.todayDateString());
  },
  /** For tests: holds the time still, or lets it run again. */
  set(time?: Date): void {
    fixed = time;
  },
};
