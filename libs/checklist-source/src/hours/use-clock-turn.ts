import { clock } from '@mobile/platform';
import { useSyncExternalStore } from 'react';

const MINUTE_MS = 60_000;

function onMinute(look: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    const left = MINUTE_MS - (clock.now().getTime() % MINUTE_MS);
    timer = setTimeout(() => {
      look();
      wait();
    }, left);
  };
  wait();
  // While the phone sleeps, the timer stands still.
  document.addEventListener('visibilitychange', look);
  return () => {
    clearTimeout(timer);
    document.removeEventListener('visibilitychange', look);
  };
}

/**
 * Draws the component anew as soon as the clock changes something on it, such as when a checklist's time begins.
 * @param tell gives a text of all that depends on the time. It is compared each minute.
 */
export const useClockTurn = (tell: () => string): void => void useSyncExternalStore(onMinute, tell);
