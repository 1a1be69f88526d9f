import { useEffect } from 'react';
import { useSales } from '../use-sales';

const PLACEHOLDER_MS = 2000;

/**
 * Ends the placeholders that the module begins with, a moment after a screen has opened or its rows have changed.
 * The timer goes on when the user leaves the screen: the next one may show the same placeholders, and end none itself.
 */
export function useBriefPlaceholders(rows: unknown): boolean {
  const { loading, setLoading } = useSales();
  // biome-ignore lint/correctness/useExhaustiveDependencies: new `rows` may come with new placeholders
  useEffect(() => {
    setTimeout(() => setLoading(false), PLACEHOLDER_MS);
  }, [rows, setLoading]);
  return loading;
}
