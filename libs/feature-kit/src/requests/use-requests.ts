import type { ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useRef, useState } from 'react';
import { type LazyFetchContext, useLazyFetch } from '../use-lazy-fetch';

export interface FoundRequests<Request> {
  /** Without it the list stays as it was. */
  list?: Request[];
  /** Not all that was asked for has come. */
  hasFailed: boolean;
}

/** Asks the service for the requests, and tells the user of a failure. */
export type FetchRequests<Request> = (context: LazyFetchContext) => Promise<FoundRequests<Request>>;

export interface Requests<Request> extends FoundRequests<Request> {
  load(): Promise<void>;
  /**
   * Puts a request that the service has taken on top of the list. If the service hasn't sent it back, it comes with the
   * next load.
   */
  add(request?: Request): void;
}

type Known = Pick<ITask, '_id'>;

const NONE: never[] = [];

/** Milliseconds for which the service may not list a new request yet. */
const LISTING_LAG_MS = 10_000;

const withNew = <Request extends Known>(added: Request[], list: Request[]): Request[] => [
  ...added.filter(({ _id }) => !list.some((listed) => listed._id === _id)),
  ...list,
];

/**
 * What users have asked for; nothing before the first answer.
 * @param fetchRequests loads the list. A new function, as for another store, drops the list of the one before. Without
 *   a function the list is empty
 */
export function useRequests<Request extends Known>(
  fetchRequests?: FetchRequests<Request>,
): Requests<Request> {
  const [answer, setAnswer] = useState<
    FoundRequests<Request> & { fetcher?: typeof fetchRequests }
  >();
  const current = answer?.fetcher === fetchRequests ? answer : undefined;
  const latest = useRef(current);
  latest.current = current;
  /** Added here, the newest first. The service may not list them yet. */
  const added = useRef<{ request: Request; fetcher: typeof fetchRequests; addedAt: number }[]>([]);

  const fetchList = useLazyFetch(async (context, fetcher: FetchRequests<Request>) => {
    const found = await fetcher(context);
    if (!context.isLatest()) return;
    if (context.isBackground && found.hasFailed) throw new Error('The requests were not refreshed');
    const { list = latest.current?.list, hasFailed } = found;
    const recent = added.current.filter(
      (entry) => entry.fetcher === fetcher && Date.now() - entry.addedAt < LISTING_LAG_MS,
    );
    const requests = recent.map(({ request }) => request);
    setAnswer({ fetcher, hasFailed, list: list && withNew(requests, list) });
  });
  const load = useCallback(async () => {
    if (fetchRequests) await fetchList(fetchRequests);
  }, [fetchRequests, fetchList]);
  const add = useCallback(
    (request?: Request) => {
      if (!request) return;
      added.current = [{ request, fetcher: fetchRequests, addedAt: Date.now() }, ...added.current];
      // Without a list, a failure is forgotten, too: the list's page loads again when the user comes back to it.
      setAnswer((last) => last?.list && { ...last, list: withNew([request], last.list) });
    },
    [fetchRequests],
  );
  return {
    list: fetchRequests ? current?.list : NONE,
    hasFailed: current?.hasFailed ?? false,
    load,
    add,
  };
}
