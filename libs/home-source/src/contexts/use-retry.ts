import { useEffect, useEffectEvent } from 'react';

/** Milliseconds until what could not be had is asked for again. */
const RETRY_AFTER = 60_000;

/** Asks again while something is missing, or the home's figures would be too small for the rest of the day. */
export function useRetry(isMissing: boolean, load: () => unknown): void {
  const retry = useEffectEvent(() => void load());
  useEffect(() => {
    if (!isMissing) return;
    const timer = setInterval(retry, RETRY_AFTER);
    return () => clearInterval(timer);
  }, [isMissing]);
}
