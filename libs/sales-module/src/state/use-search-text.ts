import { normalizeSearch } from '@mobile/platform';
import { startTransition, useEffect, useState } from 'react';
import { useSession } from './use-sales';

/**
 * May lag behind the search field, which shows every letter at once: the rows follow when the phone has time to draw
 * them.
 */
export function useSearchText(): string {
  const { state } = useSession().session;
  const [text, setText] = useState(() => normalizeSearch(state.get().searchInput));
  useEffect(() => {
    const follow = () => startTransition(() => setText(normalizeSearch(state.get().searchInput)));
    let before = state.get().searchInput;
    follow();
    return state.subscribe(() => {
      const now = state.get().searchInput;
      if (now !== before) follow();
      before = now;
    });
  }, [state]);
  return text;
}
