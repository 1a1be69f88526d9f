import { clock } from './clock';

/**
 * Phones stay on for weeks, and what they show grows old. So data is refreshed in three steps:
 * 1. The phone wakes, the store's day turns, or the user gets a new token.
 * 2. The profile's `session-check.ts` has the user's rights checked, and then calls `emitRefreshDue`.
 * 3. Every subscriber of `onRefreshDue` whose data is old enough loads it again.
 */

/** How often the same data is refreshed, at most. A new day in the store always counts. */
export type RefreshInterval = 'every few minutes' | 'once a day' | 'on every wake';

const STALE_TIME_MS = 5 * 60_000;

/** How old data must be to be refreshed on the same day. */
const MIN_AGE_MS: Record<RefreshInterval, number> = {
  'every few minutes': STALE_TIME_MS,
  'once a day': Number.POSITIVE_INFINITY,
  'on every wake': 0,
};

interface Subscriber {
  refresh(): void;
  minAge: number;
  /** In milliseconds. */
  loadedAt: number;
  day: string;
}

/** Whether what was known at that time may be different by now. @param at milliseconds */
export const isStale = (at: number): boolean => clock.elapsedSince(at) >= STALE_TIME_MS;

const subscribers = new Set<Subscriber>();
const now = () => ({ loadedAt: clock.now().getTime(), day: clock.todayDateString() });

/**
 * Subscribe right after loading the data: its age counts from this call. The caller has to retry a refresh that fails.
 * The returned function unsubscribes.
 */
export function onRefreshDue(
  refresh: () => void,
  interval: RefreshInterval = 'every few minutes',
): () => void {
  const subscriber = { refresh, minAge: MIN_AGE_MS[interval], ...now() };
  subscribers.add(subscriber);
  return () => void subscribers.delete(subscriber);
}

/** Called right after the user's rights were checked, when the phone is surely online. */
export function emitRefreshDue(): void {
  const { loadedAt, day } = now();
  for (const subscriber of [...subscribers]) {
    const isDue =
      day !== subscriber.day || clock.elapsedSince(subscriber.loadedAt) >= subscriber.minAge;
    if (!isDue) continue;
    Object.assign(subscriber, { loadedAt, day });
    subscriber.refresh();
  }
}
