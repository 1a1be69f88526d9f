import { useNavigation } from '@mobile/feature-kit';
import { useCallback, useState } from 'react';
import { EModes, RECEIVING_HUB } from '../modes';

const place = (): number => window.history.state?.idx ?? 0;

/** Leads to the hub, past all pages of the invoice: none of them is left for a step back to find. */
export function useWayOut(): () => Promise<void> {
  const { back, push, replace } = useNavigation();
  const [first] = useState(place);
  return useCallback(async () => {
    const isFromElsewhere = first > 0;
    // The outlet finds another module's page from no further than one step.
    if (place() > first) await back(place() - first);
    if (isFromElsewhere) await back();
    const { pathname } = window.location;
    if (pathname === RECEIVING_HUB) return;
    // The browser's pages outlive an app that is loaded anew, which doesn't know the first of them.
    const isStillInside = pathname.startsWith(EModes.HomeScreen);
    (isFromElsewhere && !isStillInside ? push : replace)(RECEIVING_HUB);
  }, [back, push, replace, first]);
}
