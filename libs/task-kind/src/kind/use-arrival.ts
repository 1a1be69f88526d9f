import { useCallback, useEffect, useRef } from 'react';

/** Waits until what is loading has come or failed to, or until the page that asked for it is gone. */
export function useArrival(isLoading: boolean): () => Promise<void> {
  const goOn = useRef<() => void>(undefined);
  useEffect(() => (isLoading ? () => goOn.current?.() : undefined), [isLoading]);
  return useCallback(
    () =>
      new Promise((resolve) => {
        goOn.current = resolve;
      }),
    [],
  );
}
