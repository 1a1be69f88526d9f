import { useNavigation } from '@mobile/feature-kit';
import { historyIndex } from '@mobile/platform';
import { useCallback, useState } from 'react';
import { EModes, RECEIVING_HUB } from '../routes';

/** Leaves for the hub, and takes the invoice's pages out of the history, so that no step back finds them. */
export function useExitToHub(): () => Promise<void> {
  const { back, push, replace } = useNavigation();
  /** Where this module's first page lies in the history. */
  const [entryIndex] = useState(historyIndex);
  return useCallback(async () => {
    const isFromElsewhere = entryIndex > 0;
    // Two moves: after a longer step out of the module, the shell may show the wrong module's page.
    if (historyIndex() > entryIndex) await back(historyIndex() - entryIndex);
    if (isFromElsewhere) await back();
    const { pathname } = window.location;
    if (pathname === RECEIVING_HUB) return;
    // After a reload, `entryIndex` doesn't know of this module's earlier pages. One of these makes way for the hub;
    // another module's page stays behind it.
    const isStillInside = pathname.startsWith(EModes.HomeScreen);
    (isFromElsewhere && !isStillInside ? push : replace)(RECEIVING_HUB);
  }, [back, push, replace, entryIndex]);
}
