import { type From, useComplaint, useLookUp } from '@mobile/feature-kit';
import type { IHttpResult } from '@mobile/platform';
import { useCallback, useState } from 'react';

/** The rows: on their way, failed, or there. */
interface Loaded<Row> {
  rows?: Row[];
  isComing: boolean;
  hasFailed: boolean;
}

const UNASKED = { isComing: false, hasFailed: false };

export type AskRows<Row> = (from: From, stores: string[]) => Promise<IHttpResult<Row[]>>;

/** Loads rows about some stores. Only the answer to the newest question counts. After a failure, earlier rows stay. */
export function useStoreRows<Row>(ask: AskRows<Row>, complaint: string) {
  const [loaded, setLoaded] = useState<Loaded<Row>>(UNASKED);
  const load = useLookUp(async ({ from, isNewest, isRenewal }, stores: string[]) => {
    if (!isRenewal) setLoaded((before) => ({ ...before, isComing: true, hasFailed: false }));
    const { status, message, data } = await ask(from, stores);
    if (!isNewest()) return;
    if (status < 400 && Array.isArray(data)) {
      setLoaded({ rows: data.filter(Boolean), isComing: false, hasFailed: false });
      return;
    }
    // A failed renewal changes nothing on the page, and is tried again soon.
    if (isRenewal) throw new Error(message);
    console.error(message);
    setLoaded((before) => ({ ...before, isComing: false, hasFailed: true }));
  });
  useComplaint(loaded.hasFailed, complaint);
  const clear = useCallback(() => {
    load.drop();
    setLoaded(UNASKED);
  }, [load]);
  return { ...loaded, load, clear };
}
