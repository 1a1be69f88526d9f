import { clock } from '@mobile/platform';
import { useSyncExternalStore } from 'react';

const MINUTE = 60_000;

function onMinute(look: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    const left = MINUTE - (clock.now().getTime() % MINUTE);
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
 * Has a component drawn anew in the minute in which the clock makes something else of this, and in no other: whoever
 * waits for an hour sees it come.
 */
export const useClockTurn = (tell: () => string): void => void useSyncExternalStore(onMinute, tell);
