import { useEffect, useEffectEvent } from 'react';
import type { Daily } from '../../daily';

/** For a checklist that could not be had at the first try. */
const PACE = 15_000;

/** The lists are asked for all the time: where they count other answers than the open checklist, it is loaded anew. */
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
