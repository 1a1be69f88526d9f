import { useIsOnTop } from '@mobile/feature-kit';
import { useEffect, useState } from 'react';
import type { ApprovalKind } from '../kinds';

/** Cards that came one by one would stand in the order of their services' haste: the first ones wait for the others. */
const HOLD = 1000;

/**
 * The kinds that have a card, in the order in which they stand. What one is about to tap doesn't move: what is heard of
 * later comes below, and a kind of which nothing is left keeps its place. Whoever comes back finds the usual order.
 * @param isKnown no more are to come
 */
export function usePlacedKinds(waiting: ApprovalKind[], isKnown: boolean): ApprovalKind[] {
  const isOnTop = useIsOnTop();
  const [placed, setPlaced] = useState(waiting);
  const [isHeld, setIsHeld] = useState(waiting.length === 0);
  const hasFirst = waiting.length > 0;
  useEffect(() => {
    if (!hasFirst) return;
    const timer = setTimeout(() => setIsHeld(false), HOLD);
    return () => clearTimeout(timer);
  }, [hasFirst]);

  if (isHeld && !isKnown) return placed;
  const before = isOnTop ? placed : [];
  const now = [...before, ...waiting.filter((kind) => !before.includes(kind))];
  if (now.length === placed.length && now.every((kind, at) => kind === placed[at])) return placed;
  setPlaced(now);
  return now;
}
