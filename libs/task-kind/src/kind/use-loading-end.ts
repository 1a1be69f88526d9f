import { useCallback, useEffect, useRef } from 'react';

/**
 * Gives a function that waits until the loading has ended, well or badly, or until the page is gone. To be called only
 * during the loading.
 */
export function useLoadingEnd(isLoading: boolean): () => Promise<void> {
  const endWait = useRef<() => void>(undefined);
  // React calls the function that an effect gives when `isLoading` changes, and when the page goes.
  useEffect(() => (isLoading ? () => endWait.current?.() : undefined), [isLoading]);
  return useCallback(
    () =>
      new Promise((resolve) => {
        endWait.current = resolve;
      }),
    [],
  );
}
