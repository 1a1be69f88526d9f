import { useCallback, useState } from 'react';
import { useLocation } from 'react-router-dom';

const kept = new Map<string, unknown>();
const MOST_KEPT = 100;

/**
 * State of a page that is there again when the user comes back to it, such as what they search its list for. Opened anew,
 * the page begins anew.
 * @param name tells it from the page's other states
 */
export function usePageState<Value>(name: string, first: Value) {
  const entry = useLocation().key;
  // While the page closes, the app is at another entry already.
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
