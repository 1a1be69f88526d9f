import { clock } from './clock';

interface Holder {
  renew(): void;
  every: number;
  /** When it had its data last, and on which day of the store. */
  at: number;
  day: string;
}

const FEW_MINUTES = 5 * 60_000;
/** For what only another day changes. */
export const ONCE_A_DAY = Number.POSITIVE_INFINITY;

/** Whether what was known then may be otherwise by now. @param at milliseconds */
export const hasGrownOld = (at: number): boolean =>
  Math.abs(clock.now().getTime() - at) >= FEW_MINUTES;

const holders = new Set<Holder>();
const now = () => ({ at: clock.now().getTime(), day: clock.todayDateString() });

/**
 * Whoever holds what hangs on the day or on the user's rights joins here, having just loaded it. They are called when
 * the app wakes, when the store's day is another and when the user has a new token: on each new day, and else not again
 * within `every` milliseconds. Whoever fails then has to try again by themselves. The rights have been checked by then,
 * and there is a line. Gives what ends it.
 */
export function onRenewal(renew: () => void, every = FEW_MINUTES): () => void {
  const holder = { renew, every, ...now() };
  holders.add(holder);
  return () => void holders.delete(holder);
}

/** The keeper of the session has just heard from the service what the user may do. */
export function tellRenewal(): void {
  const { at, day } = now();
  for (const holder of [...holders]) {
    const isDue = day !== holder.day || Math.abs(at - holder.at) >= holder.every;
    if (!isDue) continue;
    Object.assign(holder, { at, day });
    holder.renew();
  }
}
