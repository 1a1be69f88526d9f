import { useEffect, useState } from 'react';
import { useIsVisible } from '../back-button';
import { useNavigation } from '../navigation';

/** Closes a page about something of one store when another is chosen, as may happen in another window. */
export function useLeaveOnStoreChange(storeId: string): void {
  const { back } = useNavigation();
  const isOnTop = useIsVisible();
  const [first] = useState(storeId);
  const isGone = storeId !== first;
  useEffect(() => {
    if (isGone && isOnTop) void back();
  }, [isGone, isOnTop, back]);
}
