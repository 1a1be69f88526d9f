import { type IHttpResult, isStale } from '@mobile/platform';
import {
  hashKey,
  onlineManager,
  type Query,
  QueryCache,
  QueryClient,
  type QueryKey,
  useQuery,
} from '@tanstack/react-query';
import { useCallback, useId, useState } from 'react';
import { type ReadFrom, readFrom } from './fetch-once';
import { RETRY_DELAY_MS, useAutoRefresh } from './use-auto-refresh';

export interface FetchContext {
  readFrom: ReadFrom;
  /**
   * Aborts when nobody waits for the answer any more. A call without a time limit must end then, or the next calls
   * would wait behind it.
   */
  signal: AbortSignal;
  /** The app refreshes by itself: the user isn't told of a failure. */
  isBackground: boolean;
}

/**
 * Keeps a client's whole result from counting as the answer: a failed call gives one, too, and the page would show its
 * error as data. `unwrap` takes the data out, and throws for a failure. No function has the member `mustUse`, so the
 * compiler's complaint names the way out.
 */
type UnwrappedAnswer<Answer> = Answer extends IHttpResult ? { mustUse: 'unwrap' } : unknown;

export interface Reading<Answer> {
  /** All that `queryFn` reads by. Another key means other data: the old data goes. */
  queryKey: QueryKey;
  /** Throws when there is no answer. */
  queryFn: ((context: FetchContext) => Promise<Answer>) & UnwrappedAnswer<Answer>;
  enabled?: boolean;
  /** After which the call counts as failed. An answer that comes later is shown all the same. */
  timeoutSeconds?: number;
}

/** Pages share nothing here. What they share is in the client of `QueryClientProvider`, with other rules. */
const client = new QueryClient({
  queryCache: new QueryCache({ onError: ({ message }) => console.error(message) }),
  defaultOptions: {
    queries: {
      gcTime: 0,
      networkMode: 'always', // some phones only seem offline
      // `useAutoRefresh` says when data is fetched again.
      refetchOnReconnect: false,
      refetchOnWindowFocus: false,
      retryDelay: (failures) => RETRY_DELAY_MS * 2 ** failures,
    },
  },
});
client.mount(); // or retries that fell due while the phone slept would never come

const isMissing = ({ state }: Query) => state.data === undefined && state.fetchFailureCount > 0;

// Pages that could not be loaded come with the network, and not only with their next retry.
onlineManager.subscribe(async (isOnline) => {
  if (!isOnline) return;
  const missing = { type: 'active', predicate: isMissing } as const;
  await client.cancelQueries(missing);
  await client.refetchQueries(missing);
});

/** `useQuery` for what a page shows. Data that has grown old is refreshed, and stays until newer data comes. */
export function useFetch<Answer>({ queryFn, timeoutSeconds, ...reading }: Reading<Answer>) {
  const id = useId();
  const queryKey = [id, ...reading.queryKey];
  const hash = hashKey(queryKey);
  const isRefresh = () => client.getQueryCache().get(hash)?.isFetched() ?? false;
  const [lateHash, setLateHash] = useState<string>();
  if (lateHash && lateHash !== hash) setLateHash(undefined);
  const query = useQuery(
    {
      ...reading,
      // biome-ignore lint/nursery/useTanstackQueryExhaustiveDependencies: a time limit doesn't change the data
      queryKey,
      queryFn({ signal }) {
        setLateHash(undefined);
        const markLate = () => signal.aborted || setLateHash(hash);
        const timer = timeoutSeconds && setTimeout(markLate, timeoutSeconds * 1000);
        const answer = queryFn({ readFrom, signal, isBackground: isRefresh() });
        return answer.finally(() => clearTimeout(timer));
      },
      retry: isRefresh,
    },
    client,
  );
  useAutoRefresh(async () => {
    // Cancelled without `revert`, a first call counts as failed: right if it is late, but not if it has just begun.
    const revert = isRefresh() || lateHash !== hash;
    await client.cancelQueries({ queryKey, exact: true }, { revert });
    // Only what is still on the page: the rights that were just checked may have brought another key.
    await client.refetchQueries({ queryKey, exact: true, type: 'active' });
  });
  // A query that isn't enabled gives nothing, not even what it had.
  const data = query.isEnabled ? query.data : undefined;
  const isMissing = query.isEnabled && data === undefined;
  const hasFailed = isMissing && (query.isFetched || lateHash === hash);
  return {
    data,
    dataUpdatedAt: query.dataUpdatedAt,
    isLoading: isMissing && !hasFailed,
    hasFailed,
    refetch: useCallback(() => client.resetQueries({ queryKey: [id] }), [id]),
    /** The data for what the user does right now, refreshed first if it has grown old. Throws if that fails. */
    async getFreshData() {
      const triedAt = query.dataUpdatedAt || query.errorUpdatedAt;
      if (!query.isEnabled || !query.isFetched || !isStale(triedAt)) return data;
      const { signal } = new AbortController(); // the answer counts even if the user leaves the page
      return client.setQueryData(queryKey, await queryFn({ readFrom, signal, isBackground: true }));
    },
  };
}
