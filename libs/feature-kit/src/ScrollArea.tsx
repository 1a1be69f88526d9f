import { textKey } from '@mobile/platform';
import { type ReactNode, useEffect, useState } from 'react';
import styles from './ScrollArea.module.css';
import { ScrollElement } from './scroll-element';

interface ScrollAreaProps {
  /** Where the offset is kept on the device. Without it the list opens at its top. */
  restoreKey?: string;
  /** Opens the list at its top, such as when its rows had to be waited for. Its offset is still kept. */
  forgetsScrollPosition?: boolean;
  children: ReactNode;
}

/** A list that scrolls within the page. With a key it opens where the last list with that key was left. */
export function ScrollArea({ restoreKey, forgetsScrollPosition, children }: ScrollAreaProps) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  useEffect(
    () =>
      scroller && restoreKey
        ? persistOffset(scroller, restoreKey, forgetsScrollPosition)
        : undefined,
    [scroller, restoreKey, forgetsScrollPosition],
  );
  return (
    <div ref={setScroller} className={styles.scroller}>
      {scroller && <ScrollElement value={scroller}>{children}</ScrollElement>}
    </div>
  );
}

function persistOffset(scroller: HTMLElement, key: string, forgetsPosition = false): () => void {
  const storedOffset = textKey(key, { owner: 'phone' });
  let frame = 0;
  /** The user has scrolled before the stored offset was read, or the list starts at its top. */
  let ignoresStored = forgetsPosition;
  const write = () => {
    frame = 0;
    storedOffset.write(String(scroller.scrollTop)).catch(() => undefined);
  };
  const onScroll = () => {
    ignoresStored = true;
    // Many events come between two frames, and the phone's storage is slow.
    frame ||= requestAnimationFrame(write);
  };
  scroller.addEventListener('scroll', onScroll, { passive: true });
  storedOffset.read().then(
    (text) => {
      const offset = Number.parseFloat(text ?? '');
      if (offset > 0 && !ignoresStored) scroller.scrollTop = offset;
    },
    () => undefined,
  );
  return () => {
    cancelAnimationFrame(frame);
    scroller.removeEventListener('scroll', onScroll);
  };
}
