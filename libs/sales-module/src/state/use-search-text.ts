import { tidySearch } from '@mobile/platform';
import { startTransition, useEffect, useState } from 'react';
import { useSession } from './use-sales';

/**
 * What is searched for, once there is time for the rows that it finds: the field follows every letter by itself, and a
 * letter that comes meanwhile takes the place of the one before.
 */
export function useSearchText(): string {
  const { state } = useSession().session;
  const [text, setText] = useState(() => tidySearch(state.get().searchInput));
  useEffect(() => {
    const follow = () => startTransition(() => setText(tidySearch(state.get().searchInput)));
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
