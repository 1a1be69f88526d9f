import { handleBackButton, nextBackButtonRank } from '@mobile/platform';
import { createContext, useContext, useEffect, useRef, useState } from 'react';

/** Whether the module around is the one that the user sees. */
export const IsOnTop = createContext(true);

/**
 * A page that is covered by another module's stays as it is, so that the way back finds it so. What it has switched on,
 * such as a camera, it switches off once this turns false.
 */
export const useIsOnTop = (): boolean => useContext(IsOnTop);

/** The phone's back button. Of all handlers on screen only that of the innermost, newest part runs. */
export function useBack(handler: () => void, active = true): void {
  const latest = useRef(handler);
  latest.current = handler;
  // Taken while drawing, which goes from the outside in: effects run the other way round.
  const [rank] = useState(nextBackButtonRank);
  const handles = useContext(IsOnTop) && active;
  useEffect(
    () => (handles ? handleBackButton(() => latest.current(), rank) : undefined),
    [handles, rank],
  );
}

/** The button does nothing until the function given is called: no tap would get through either. */
export const holdBackButton = (): (() => void) => handleBackButton(() => {});
