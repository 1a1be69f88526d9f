/** The services' own time: the real one, unless a test moves it. It goes on from where it was set. */
export interface Clock {
  now(): Date;
  set(time?: Date | string): void;
}

export function createClock(): Clock {
  let offset = 0;
  return {
    now: () => new Date(Date.now() + offset),
    set(time) {
      offset = time === undefined ? 0 : new Date(time).getTime() - Date.now();
    },
  };
}
