import { useCallback, useEffect, useRef } from 'react';

/**
 * Gives a function that waits until the loading has ended, well or badly, or until the page is gone. To be called only
 * during the loading.
 */
export function useLoadingEnd(isLoading: boolean): () => Promise<void> {
  const endWait = useRef<() => void>(undefined);
  // The effect's clean-up ends the wait.
  useEffect(() => (isLoading ? () => endWait.current?.() : undefined), [isLoading]);
  return useCallback(
    () =>
      new Promise((resolve) => {
        endWait.current = resolve;
      }),
    [],
  );
}
