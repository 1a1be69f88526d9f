import { useCallback, useState } from 'react';
import { useLocation } from 'react-router-dom';

/** The values of all pages, by history entry and name. The one that was changed longest ago comes first. */
const kept = new Map<string, unknown>();
const MOST_KEPT = 100;

/**
 * Has every page begin with its first values again. For when the user has made something new: the search or tab with
 * which its list was left may hide it.
 */
export const beginPagesAnew = (): void => kept.clear();

/**
 * A `useState` whose value is there again when the user comes back to the page, such as the text by which they search its
 * list. A page that is opened anew begins with `first`.
 * @param name tells the value from the others of the page
 */
export function usePageState<Value>(name: string, first: Value) {
  const entry = useLocation().key;
  // Taken once: while a page closes, the app is at another entry already.
  const [id] = useState(`${entry} ${name}`);
  const [value, setValue] = useState(() => (kept.has(id) ? (kept.get(id) as Value) : first));
  const change = useCallback(
    (next: Value) => {
      kept.delete(id);
      kept.set(id, next);
      const oldest = kept.keys().next().value;
      if (kept.size > MOST_KEPT && oldest !== undefined) kept.delete(oldest);
      setValue(() => next);
    },
    [id],
  );
  return [value, change] as const;
}
