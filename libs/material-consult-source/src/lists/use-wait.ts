import { withOverlay } from '@mobile/feature-kit';
import { useLayoutEffect } from 'react';

/** Keeps the overlay up while there is something to wait for, and no longer than the page that waits. */
export function useWait(text?: string): void {
  useLayoutEffect(() => {
    if (!text) return;
    let end = () => {};
    const over = new Promise<void>((resolve) => {
      end = resolve;
    });
    void withOverlay(text, () => over);
    return end;
  }, [text]);
}
