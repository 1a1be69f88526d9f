import { clock } from './clock';

/** The time after which taking up the phone counts as waking it. */
const WAKE_AFTER_MS = 5 * 60_000;
const POLL_INTERVAL_MS = 10_000;

/**
 * Calls back when somebody takes up their phone again after a while, and when a new day begins in the store while they
 * look at it. The returned function ends the calls. A timer alone isn't enough, since none runs while a phone sleeps.
 */
export function onWake(wake: () => void): () => void {
  const now = () => ({ at: clock.now().getTime(), day: clock.todayDateString() });
  let seen = now();

  function check() {
    if (document.hidden) return;
    const before = seen;
    seen = now();
    if (seen.day !== before.day || seen.at - before.at >= WAKE_AFTER_MS) wake();
  }

  const timer = setInterval(check, POLL_INTERVAL_MS);
  document.addEventListener('visibilitychange', check);
  return () => {
    clearInterval(timer);
    document.removeEventListener('visibilitychange', check);
  };
}
