import { clock } from './clock';

/**
 * Phones stay on for weeks, and what they show grows old. Renewal is one chain:
 * 1. The phone wakes, the store's day turns, or the user gets a new token.
 * 2. The keeper of the session has the user's rights checked, and then calls `emitRefreshDue`.
 * 3. Everything that has joined by `onRefreshDue`, and whose data is old enough, loads it anew.
 */

/** How often the same data is loaded anew, at most. Another day of the store always counts. */
export type RefreshInterval = 'every few minutes' | 'once a day' | 'each time';

const STALE_TIME_MS = 5 * 60_000;

/** Milliseconds that lie between two renewals of one day, at least. */
const PAUSES: Record<RefreshInterval, number> = {
  'every few minutes': STALE_TIME_MS,
  'once a day': Number.POSITIVE_INFINITY,
  'each time': 0,
};

interface Holder {
  renew(): void;
  pause: number;
  /** When its data was loaded last, in milliseconds, and on which day of the store. */
  at: number;
  day: string;
}

/** Whether what was known at that time may be different by now. @param at milliseconds */
export const isStale = (at: number): boolean =>
  Math.abs(clock.now().getTime() - at) >= STALE_TIME_MS;

const holders = new Set<Holder>();
const now = () => ({ at: clock.now().getTime(), day: clock.todayDateString() });

/**
 * Join right after loading the data: its age counts from this call. `renew` is called when the data is due again. The
 * rights have been checked by then, and there is a line. A renewal that fails has to be tried again by its caller. The
 * returned function ends the calls.
 */
export function onRefreshDue(
  renew: () => void,
  interval: RefreshInterval = 'every few minutes',
): () => void {
  const holder = { renew, pause: PAUSES[interval], ...now() };
  holders.add(holder);
  return () => void holders.delete(holder);
}

/** The keeper of the session calls this when the service has just told it what the user may do. */
export function emitRefreshDue(): void {
  const { at, day } = now();
  for (const holder of [...holders]) {
    const isDue = day !== holder.day || Math.abs(at - holder.at) >= holder.pause;
    if (!isDue) continue;
    Object.assign(holder, { at, day });
    holder.renew();
  }
}
