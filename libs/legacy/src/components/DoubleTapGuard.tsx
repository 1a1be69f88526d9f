import { type PropsWithChildren, useEffect, useState } from 'react';

/** The dialogs of the UI kit wait as long. */
const DOUBLE_TAP_MS = 300;

/**
 * A screen that takes no taps in its first moment: the second tap of a double tap on the button that leads here must
 * not answer a question that the user hasn't read.
 */
export function DoubleTapGuard({ children }: PropsWithChildren) {
  const [isGuarding, setIsGuarding] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsGuarding(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <div
      // By this, browser tests find the guard and lift it.
      data-fresh={isGuarding || undefined}
      style={{ display: 'contents', pointerEvents: isGuarding ? 'none' : undefined }}
    >
      {children}
    </div>
  );
}
