import { useEffect, useState } from 'react';
import { loadPhase } from '../data/load-phase';
import type { ISalesController } from '../records';

/** After so many seconds the user can ask again. The call itself stays open, since whole banners take their time. */
const RETRY_OFFER_SECONDS = 60;

/** What a screen can show of its figures (`phase`), and `load` to ask for them again. */
export function useLoad(figures: ISalesController) {
  const phase = loadPhase(figures);
  const [attempt, setAttempt] = useState(0);
  /** The attempt that has taken longer than `RETRY_OFFER_SECONDS`. */
  const [lateAttempt, setLateAttempt] = useState<number>();
  useEffect(() => {
    if (phase !== 'waiting') return;
    const timer = setTimeout(() => setLateAttempt(attempt), RETRY_OFFER_SECONDS * 1000);
    return () => {
      clearTimeout(timer);
      setLateAttempt(undefined);
    };
  }, [phase, attempt]);
  return {
    phase: phase === 'waiting' && lateAttempt === attempt ? 'failed' : phase,
    load() {
      setAttempt((before) => before + 1);
      return figures.update();
    },
  } as const;
}
