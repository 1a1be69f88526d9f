import { useEffect } from 'react';
import { useSales } from '../use-sales';

const PLACEHOLDER_MS = 2000;

/**
 * Ends the placeholders that the module begins with, a moment after a screen has opened or its rows have changed.
 * Nobody stops the timer when the user leaves the screen: the next screen waits for its end, too.
 */
export function usePlaceholders(rows: unknown): boolean {
  const { loading, setLoading } = useSales();
  // biome-ignore lint/correctness/useExhaustiveDependencies: new rows begin a new moment
  useEffect(() => {
    setTimeout(() => setLoading(false), PLACEHOLDER_MS);
  }, [rows, setLoading]);
  return loading;
}
