import { useEffect, useState } from 'react';

/** How long a change of the drawing takes. `LineDrawing.module.css` has the same time. */
export const TRANSITION_MS = 750;

/** The items that have just left the end of a list, until they have had time to shrink away. */
export function useRemovedItems<T>(items: T[]): T[] {
  const [held, setHeld] = useState(items);
  useEffect(() => {
    setHeld((before) =>
      before.length > items.length ? [...items, ...before.slice(items.length)] : items,
    );
    const end = setTimeout(() => setHeld(items), TRANSITION_MS);
    return () => clearTimeout(end);
  }, [items]);
  return held.slice(items.length);
}
