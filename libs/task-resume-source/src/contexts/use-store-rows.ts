import { type ReadFrom, useErrorNotice, useLazyFetch } from '@mobile/feature-kit';
import type { IHttpResult } from '@mobile/platform';
import { useCallback, useState } from 'react';

/** The rows: on their way, failed, or there. */
interface Loaded<Row> {
  rows?: Row[];
  isLoading: boolean;
  hasFailed: boolean;
}

const UNASKED = { isLoading: false, hasFailed: false };

export type AskRows<Row> = (readFrom: ReadFrom, stores: string[]) => Promise<IHttpResult<Row[]>>;

/** Loads rows about some stores. Only the answer to the newest question counts. After a failure, earlier rows stay. */
export function useStoreRows<Row>(ask: AskRows<Row>, complaint: string) {
  const [loaded, setLoaded] = useState<Loaded<Row>>(UNASKED);
  const load = useLazyFetch(async ({ readFrom, isLatest, isBackground }, stores: string[]) => {
    if (!isBackground) setLoaded((before) => ({ ...before, isLoading: true, hasFailed: false }));
    const { status, message, data } = await ask(readFrom, stores);
    if (!isLatest()) return;
    if (status < 400 && Array.isArray(data)) {
      setLoaded({ rows: data.filter(Boolean), isLoading: false, hasFailed: false });
      return;
    }
    // A failed renewal changes nothing on the page, and is tried again soon.
    if (isBackground) throw new Error(message);
    console.error(message);
    setLoaded((before) => ({ ...before, isLoading: false, hasFailed: true }));
  });
  useErrorNotice(loaded.hasFailed, complaint);
  const clear = useCallback(() => {
    load.cancel();
    setLoaded(UNASKED);
  }, [load]);
  return { ...loaded, load, clear };
}
