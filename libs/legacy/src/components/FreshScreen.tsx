import { type PropsWithChildren, useEffect, useState } from 'react';

/** Milliseconds that a double tap takes at most. */
const DOUBLE_TAP = 300;

/**
 * A screen that takes no taps in its first moment. If the user double-taps a button that leads here, the second tap
 * lands on this screen, and must not answer a question that they haven't read.
 */
export function FreshScreen({ children }: PropsWithChildren) {
  const [isFresh, setIsFresh] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsFresh(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);

  return (
    <div
      data-fresh={isFresh || undefined}
      style={{ display: 'contents', pointerEvents: isFresh ? 'none' : undefined }}
    >
      {children}
    </div>
  );
}
