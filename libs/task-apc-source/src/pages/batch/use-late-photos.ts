import { pendingPhotos, useIsVisible } from '@mobile/feature-kit';
import { useEffect, useEffectEvent, useRef } from 'react';
import { followWithPhoto } from '../../collection/late-photos';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';

/** Milliseconds between two tries. */
const RETRY_INTERVAL_MS = 15_000;

/**
 * Uploads the photos that were left behind on a slow line (`late-photos.ts`), again and again while the list of items
 * is on screen.
 */
export function useLatePhotos(): void {
  const { itensToCreation, selectedCompetitor, addLater } = useTaskAPC();
  const isOnTop = useIsVisible();
  const isRunning = useRef(false);
  const follow = useEffectEvent(async () => {
    if (isRunning.current || !selectedCompetitor) return;
    isRunning.current = true;
    await pendingPhotos.ready;
    for (const item of itensToCreation.filter(({ picture }) => !picture)) {
      await followWithPhoto({
        item,
        competitor: selectedCompetitor,
        attach: (picture) => addLater(item, selectedCompetitor, { picture }),
      });
    }
    isRunning.current = false;
  });
  useEffect(() => {
    if (!isOnTop) return;
    void follow();
    const timer = setInterval(() => void follow(), RETRY_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isOnTop]);
}
