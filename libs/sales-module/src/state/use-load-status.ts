import { useEffect, useState } from 'react';
import { loadStatus } from '../data/load-status';
import type { ISalesController } from '../records';

/** After so long the user can try again. The request itself stays open, since whole banners take their time. */
const RETRY_OFFER_SECONDS = 60;

export function useLoadStatus(figures: ISalesController) {
  const status = loadStatus(figures);
  // Each try again is a new attempt, with as much time as the first.
  const [attempt, setAttempt] = useState(0);
  /** The attempt that has taken longer than `RETRY_OFFER_SECONDS`. */
  const [lateAttempt, setLateAttempt] = useState<number>();
  useEffect(() => {
    if (status !== 'loading') return;
    const timer = setTimeout(() => setLateAttempt(attempt), RETRY_OFFER_SECONDS * 1000);
    return () => {
      clearTimeout(timer);
      setLateAttempt(undefined);
    };
  }, [status, attempt]);
  return {
    status: status === 'loading' && lateAttempt === attempt ? 'failed' : status,
    refetch() {
      setAttempt((before) => before + 1);
      return figures.update();
    },
  } as const;
}
