import { useEffect, useEffectEvent } from 'react';
import type { Daily } from '../../daily';

/** Milliseconds until the checklist is asked for again if it didn't come, or still has another count. */
const PACE = 15_000;

/**
 * Loads the open checklist again when colleagues have answered activities of it. The list of checklists shows this: it
 * is loaded every few seconds, and its count of answers then differs from the open checklist's.
 * @param counted how many answers the list counts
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
