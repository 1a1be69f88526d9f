import { useIsOnTop } from '@mobile/feature-kit';
import { useEffect, useState } from 'react';
import type { KindCard } from '../kinds';

/** Milliseconds in which the first cards wait for the others. Else the fastest service would have the first card. */
const HOLD = 1000;

/**
 * The kinds that have a card, in the order in which they stand. No card moves while the page is on the screen, since
 * somebody may be about to tap it. Cards that come later stand below, and a kind of which nothing is left keeps its
 * card. When the user comes back to the page, the cards stand in their usual order again.
 * @param isKnown all lists are there, so no further card is to come
 */
export function usePlacedKinds(waiting: KindCard[], isKnown: boolean): KindCard[] {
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
  const next = [...before, ...waiting.filter((kind) => !before.includes(kind))];
  if (next.length === placed.length && next.every((kind, at) => kind === placed[at])) return placed;
  setPlaced(next);
  return next;
}
