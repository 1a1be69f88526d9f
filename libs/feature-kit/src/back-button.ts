import { handleBackButton, nextBackButtonRank } from '@mobile/platform';
import { createContext, useContext, useEffect, useRef, useState } from 'react';

/** Whether the module around is the one that the user sees. */
export const VisibilityContext = createContext(true);

/**
 * Whether this page's module is the one that the user sees. A page that another module covers stays as it is, for the
 * way back. When this turns false, the page switches off what it has switched on, such as a camera.
 */
export const useIsVisible = (): boolean => useContext(VisibilityContext);

/** Handles the phone's back button. Of all handlers on the screen only the one of the innermost, newest part runs. */
export function useBackButton(handler: () => void, active = true): void {
  const latest = useRef(handler);
  latest.current = handler;
  // The rank is taken while rendering, which goes from the outer parts to the inner ones. Effects run the other way
  // round.
  const [rank] = useState(nextBackButtonRank);
  const handles = useContext(VisibilityContext) && active;
  useEffect(
    () => (handles ? handleBackButton(() => latest.current(), rank) : undefined),
    [handles, rank],
  );
}

/**
 * Switches the phone's back button off until the given function is called. For times in which taps do nothing either.
 */
export const blockBackButton = (): (() => void) => handleBackButton(() => {});
