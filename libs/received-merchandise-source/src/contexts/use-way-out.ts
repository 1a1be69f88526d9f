import { useNavigation } from '@mobile/feature-kit';
import { useCallback, useState } from 'react';
import { EModes, RECEIVING_HUB } from '../modes';

/** How many pages the router has behind this one in the browser's history. */
const place = (): number => window.history.state?.idx ?? 0;

/** Leaves for the hub, and takes all pages of the invoice out of the history: no step back finds them again. */
export function useWayOut(): () => Promise<void> {
  const { back, push, replace } = useNavigation();
  const [first] = useState(place);
  return useCallback(async () => {
    const isFromElsewhere = first > 0;
    // Two moves, because the outlet finds the page of another module only when it is one step away.
    if (place() > first) await back(place() - first);
    if (isFromElsewhere) await back();
    const { pathname } = window.location;
    if (pathname === RECEIVING_HUB) return;
    // After a reload the history still holds pages of this module that `first` doesn't know of.
    const isStillInside = pathname.startsWith(EModes.HomeScreen);
    (isFromElsewhere && !isStillInside ? push : replace)(RECEIVING_HUB);
  }, [back, push, replace, first]);
}
