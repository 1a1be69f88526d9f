import { type ReadFrom, useErrorNotice, useLazyFetch } from '@mobile/feature-kit';
import type { IHttpResult } from '@mobile/platform';
import { useCallback, useState } from 'react';

interface Loaded<Row> {
  rows?: Row[];
  isLoading: boolean;
  hasFailed: boolean;
}

const IDLE = { isLoading: false, hasFailed: false };

export type FetchRows<Row> = (readFrom: ReadFrom, stores: string[]) => Promise<IHttpResult<Row[]>>;

/** Loads rows about some stores. Only the newest call counts. After a failure, earlier rows stay. */
export function useStoreRows<Row>(fetcher: FetchRows<Row>, errorText: string) {
  const [loaded, setLoaded] = useState<Loaded<Row>>(IDLE);
  const load = useLazyFetch(async ({ readFrom, isLatest, isBackground }, stores: string[]) => {
    if (!isBackground) setLoaded((before) => ({ ...before, isLoading: true, hasFailed: false }));
    const { status, message, data } = await fetcher(readFrom, stores);
    if (!isLatest()) return;
    if (status < 400 && Array.isArray(data)) {
      setLoaded({ rows: data.filter(Boolean), isLoading: false, hasFailed: false });
      return;
    }
    // A failed refresh changes nothing on the page, and is tried again soon.
    if (isBackground) throw new Error(message);
    console.error(message);
    setLoaded((before) => ({ ...before, isLoading: false, hasFailed: true }));
  });
  useErrorNotice(loaded.hasFailed, errorText);
  const clear = useCallback(() => {
    load.cancel();
    setLoaded(IDLE);
  }, [load]);
  return { ...loaded, load, clear };
}
