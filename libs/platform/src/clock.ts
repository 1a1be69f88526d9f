const STORE_OFFSET = 180 * 60_000;

let fixed: Date | undefined;

/** Store time is Brasília time, written as if it were UTC: the services expect it so. */
export const clock = {
  now(): Date {
    return fixed ? new Date(fixed) : new Date();
  },
  today(): Date {
    return new Date(clock.now().getTime() - STORE_OFFSET);
  },
  todayDateString(): string {
    return clock.today().toISOString().slice(0, 10);
  },
  /** For tests: holds the time still, or lets it run again. */
  set(time?: Date): void {
    fixed = time;
  },
};
