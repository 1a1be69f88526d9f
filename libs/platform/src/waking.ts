import { clock } from './clock';

/** Longer than somebody just looks away from the phone. */
const A_WHILE = 5 * 60_000;
const LOOK_EVERY = 10_000;

/**
 * Phones stay on for weeks. Calls back when somebody takes up their phone again after a while, and when the store's day
 * turns while they look at it. Gives what ends the calls. A timer alone can't tell: none runs while a phone sleeps.
 */
export function onWaking(wake: () => void): () => void {
  const now = () => ({ at: clock.now().getTime(), day: clock.todayDateString() });
  let seen = now();

  function look() {
    if (document.hidden) return;
    const before = seen;
    seen = now();
    if (seen.day !== before.day || seen.at - before.at >= A_WHILE) wake();
  }

  const timer = setInterval(look, LOOK_EVERY);
  document.addEventListener('visibilitychange', look);
  return () => {
    clearInterval(timer);
    document.removeEventListener('visibilitychange', look);
  };
}
