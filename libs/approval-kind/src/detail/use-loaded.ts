import { latest } from '@mobile/feature-kit';
import { useEffect, useMemo, useState } from 'react';

interface Loaded<Value> {
  value?: Value;
  isLoading: boolean;
  hasFailed: boolean;
}

/** What a service has to add to the page, asked for when it opens. `load` stays the same for as long as the question. */
export function useLoaded<Value>(load: () => Promise<Value>) {
  const [loaded, setLoaded] = useState<Loaded<Value>>({ isLoading: true, hasFailed: false });
  const ask = useMemo(
    () =>
      latest(async (isNewest) => {
        setLoaded({ isLoading: true, hasFailed: false });
        const next: Loaded<Value> = await load().then(
          (value) => ({ value, isLoading: false, hasFailed: false }),
          () => ({ isLoading: false, hasFailed: true }),
        );
        if (isNewest()) setLoaded(next);
      }),
    [load],
  );
  useEffect(() => {
    void ask();
    return ask.drop;
  }, [ask]);
  return { ...loaded, load: () => void ask() };
}
