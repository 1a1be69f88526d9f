import { type PropsWithChildren, useEffect, useState } from 'react';

/** The longest that a double tap takes. */
const DOUBLE_TAP = 300;

/**
 * A screen that comes under the user's finger. The second half of a double tap lands on it, where it must not answer a
 * question that nobody has read.
 */
export function FreshScreen({ children }: PropsWithChildren) {
  const [isFresh, setIsFresh] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsFresh(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);

  return (
    <div style={{ display: 'contents', pointerEvents: isFresh ? 'none' : undefined }}>
      {children}
    </div>
  );
}
