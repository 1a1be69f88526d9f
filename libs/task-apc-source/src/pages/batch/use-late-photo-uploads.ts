import { pendingPhotos, useIsVisible } from '@mobile/feature-kit';
import { useEffect, useEffectEvent, useRef } from 'react';
import { uploadLatePhoto } from '../../collection/late-photos';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';

const RETRY_INTERVAL_MS = 15_000;

/**
 * Uploads the photos left behind on a slow line (`late-photos.ts`), again and again while the list of items is on
 * screen.
 */
export function useLatePhotoUploads(): void {
  const { itensToCreation: unsentItems, selectedCompetitor, updateItem } = useTaskAPC();
  const isOnTop = useIsVisible();
  const isRunning = useRef(false);
  const uploadAll = useEffectEvent(async () => {
    if (isRunning.current || !selectedCompetitor) return;
    isRunning.current = true;
    // Photos of an earlier run of the app must first be read from the device.
    await pendingPhotos.ready;
    for (const item of unsentItems.filter(({ picture }) => !picture)) {
      // Does nothing for an item whose photo wasn't taken yet. Never raises, so one failure doesn't stop the others.
      await uploadLatePhoto({
        item,
        competitor: selectedCompetitor,
        attach: (picture) => updateItem(item, selectedCompetitor, { picture }),
      });
    }
    isRunning.current = false;
  });
  useEffect(() => {
    if (!isOnTop) return;
    void uploadAll();
    const timer = setInterval(() => void uploadAll(), RETRY_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isOnTop]);
}
