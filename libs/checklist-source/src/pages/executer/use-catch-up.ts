import { useEffect, useEffectEvent } from 'react';
import type { Daily } from '../../daily';

/** Milliseconds until the checklist is asked for again, where it didn't come or still has other counts. */
const PACE = 15_000;

/**
 * Loads the open checklist again when colleagues have answered. The lists tell: they are loaded all the time, and count
 * other answers than the open checklist has.
 * @param counted the answers that the lists count
 */
export function useCatchUp(
  counted: number | undefined,
  checklist: Daily | undefined,
  load: () => unknown,
): void {
  const catchUp = useEffectEvent(() => {
    if (checklist && checklist.completed !== counted) load();
  });
  useEffect(() => {
    if (!Number.isFinite(counted)) return;
    catchUp();
    const timer = setInterval(catchUp, PACE);
    return () => clearInterval(timer);
  }, [counted]);
}
