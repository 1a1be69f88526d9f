import { type RefObject, useEffect } from 'react';

const POLL_INTERVAL_MS = 50;
/** Milliseconds in which a page shows its heading, if it has one. */
const HEADING_TIMEOUT_MS = 3000;

/** `checkVisibility` would do, but iPhones only have it since iOS 17.4. */
const isShown = (element: HTMLElement) =>
  element.getClientRects().length > 0 && !element.closest('.ion-page-invisible');

/**
 * Moves the focus to the heading of a page that has just opened. Otherwise the focus would stay on the page that the
 * user has left, and a screen reader would not know where to go on. If the user is in a field or a dialog by then, the
 * focus stays there.
 */
export function useHeadingFocus(
  page: RefObject<HTMLElement | null>,
  isOnTop: boolean,
  pathname: string,
): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: another address of the module is another page
  useEffect(() => {
    if (!isOnTop) return;
    const since = performance.now();
    const timer = setInterval(() => {
      const element = page.current;
      const focused = document.activeElement;
      if (!element || element.contains(focused) || focused?.closest('dialog, [role=dialog]')) {
        return clearInterval(timer);
      }
      const heading = [...element.querySelectorAll('h1')].find(isShown);
      const isOver = performance.now() - since > HEADING_TIMEOUT_MS;
      const target = heading ?? (isOver && isShown(element) ? element : undefined);
      if (!target && !isOver) return;
      clearInterval(timer);
      if (!target) return;
      target.tabIndex = -1;
      target.focus({ preventScroll: true });
    }, POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [page, isOnTop, pathname]);
}
