import { useEffect } from 'react';
import { useGoBack } from './navigation';

/** A page that was opened without what it is about, as after a reload, has nothing to show. */
export function useGoBackWithout(subject: unknown): void {
  const goBack = useGoBack();
  const isThere = Boolean(subject);
  useEffect(() => {
    if (!isThere) goBack();
  }, [isThere, goBack]);
}
