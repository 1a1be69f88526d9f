import { useEffect } from 'react';
import { useGoBack } from './navigation';

/** Steps back from a page that has lost what it shows, such as a task after a reload. */
export function useGoBackIfMissing(shown: unknown): void {
  const goBack = useGoBack();
  const isThere = Boolean(shown);
  useEffect(() => {
    if (!isThere) goBack();
  }, [isThere, goBack]);
}
