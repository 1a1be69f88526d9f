import { handleBackButton, nextBackButtonRank } from '@mobile/platform';
import { createContext, useContext, useEffect, useRef, useState } from 'react';

export const VisibilityContext = createContext(true);

/**
 * Whether the user sees this page's module. A covered page stays as it is, for the way back. When this turns false, the
 * page switches off what it has switched on, such as a camera.
 */
export const useIsVisible = (): boolean => useContext(VisibilityContext);

/** Of all handlers on the screen only that of the innermost, newest part runs. */
export function useBackButton(handler: () => void, active = true): void {
  const latest = useRef(handler);
  latest.current = handler;
  // Taken while rendering, which goes from outer parts to inner ones. Effects run the other way round.
  const [rank] = useState(nextBackButtonRank);
  const handles = useContext(VisibilityContext) && active;
  useEffect(
    () => (handles ? handleBackButton(() => latest.current(), rank) : undefined),
    [handles, rank],
  );
}
