import { useCallback, useEffect, useRef } from 'react';

/** Gives a function that waits until the loading has ended, well or badly, or until the page is gone. */
export function useArrival(isLoading: boolean): () => Promise<void> {
  const goOn = useRef<() => void>(undefined);
  // The function that the effect gives runs when `isLoading` changes, or when the page goes.
  useEffect(() => (isLoading ? () => goOn.current?.() : undefined), [isLoading]);
  return useCallback(
    () =>
      new Promise((resolve) => {
        goOn.current = resolve;
      }),
    [],
  );
}
