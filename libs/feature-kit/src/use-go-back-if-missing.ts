import { useEffect } from 'react';
import { useGoBack } from './navigation';

/** Steps back from a page whose subject is missing, as after a reload: it has nothing to show. */
export function useGoBackIfMissing(subject: unknown): void {
  const goBack = useGoBack();
  const isThere = Boolean(subject);
  useEffect(() => {
    if (!isThere) goBack();
  }, [isThere, goBack]);
}
