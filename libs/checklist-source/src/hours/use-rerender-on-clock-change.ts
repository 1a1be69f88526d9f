import { clock } from '@mobile/platform';
import { useSyncExternalStore } from 'react';

const MINUTE_MS = 60_000;

function subscribeToMinutes(onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const schedule = () => {
    const left = MINUTE_MS - (clock.now().getTime() % MINUTE_MS);
    timer = setTimeout(() => {
      onChange();
      schedule();
    }, left);
  };
  schedule();
  // While the phone sleeps, the timer stands still.
  document.addEventListener('visibilitychange', onChange);
  return () => {
    clearTimeout(timer);
    document.removeEventListener('visibilitychange', onChange);
  };
}

/**
 * Renders again as soon as the clock changes something, such as when a checklist's time begins.
 * @param getSnapshot gives a text of all that depends on the time. It is compared each minute.
 */
export const useRerenderOnClockChange = (getSnapshot: () => string): void =>
  void useSyncExternalStore(subscribeToMinutes, getSnapshot);
