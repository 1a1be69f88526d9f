import { useEffect, useState } from 'react';
import { useIsOnTop } from '../back-button';
import { useNavigation } from '../navigation';

/** A page on something of one store closes once another is chosen, as another window may do. */
export function useLeaveWithStore(storeId: string): void {
  const { back } = useNavigation();
  const isOnTop = useIsOnTop();
  const [first] = useState(storeId);
  const isGone = storeId !== first;
  useEffect(() => {
    if (isGone && isOnTop) void back();
  }, [isGone, isOnTop, back]);
}
