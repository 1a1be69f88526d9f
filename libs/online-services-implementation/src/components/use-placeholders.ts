import { useEffect } from 'react';
import { useSales } from '../use-sales';

const SETTLED = 2000;

/**
 * Ends the placeholders that the module begins with, a moment after a screen opened or its rows changed. The moment
 * passes on the next screen, too: the user may be there by then.
 */
export function usePlaceholders(rows: unknown): boolean {
  const { loading, setLoading } = useSales();
  // biome-ignore lint/correctness/useExhaustiveDependencies: new rows begin a new moment
  useEffect(() => {
    setTimeout(() => setLoading(false), SETTLED);
  }, [rows, setLoading]);
  return loading;
}
