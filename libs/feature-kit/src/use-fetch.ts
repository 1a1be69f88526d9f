import { clock, type IHttpResult, isStale } from '@mobile/platform';
import { replaceEqualDeep } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type ReadFrom, readFrom } from './fetch-once';
import { RETRY_DELAY_MS, useAutoRefresh } from './use-auto-refresh';

export interface FetchContext {
  /**
   * Aborts when nobody waits for the answer any more. A call without a time limit must end then, or the next calls
   * would wait behind it.
   */
  signal: AbortSignal;
  /** The app refreshes by itself: the user isn't told of a failure. */
  isBackground: boolean;
}

/** Throws when there is no answer. */
export type Fetcher<Answer> = (readFrom: ReadFrom, context: FetchContext) => Promise<Answer>;

/**
 * Keeps a client's whole result from counting as the answer: a failed call gives one, too, and the page would show its
 * error as data. `unwrap` takes the data out, and throws for a failure. No function has the member `mustUse`, so the
 * compiler's complaint names the way out.
 */
type UnwrappedAnswer<Answer> = Answer extends IHttpResult ? { mustUse: 'unwrap' } : unknown;

interface LastAnswer<Answer> {
  fetcher: Fetcher<Answer>;
  attempt: number;
  /** Missing after a failure, or after the time-out. */
  answer?: Answer;
  at: Date;
}

/**
 * Fetches what a page shows.
 * - Another `fetcher` function means other data: the old data goes. So callers keep the function with `useCallback` or
 *   `useMemo`. Without a function nothing is fetched.
 * - Data that has grown old is refreshed, and stays until newer data comes.
 * @param timeoutSeconds after which the call counts as failed. An answer that comes later is shown all the same
 */
export function useFetch<Answer>(
  fetcher: (Fetcher<Answer> & UnwrappedAnswer<Answer>) | undefined,
  timeoutSeconds?: number,
) {
  /** How often `refetch` was called. */
  const [attempt, setAttempt] = useState(0);
  /** How often the data of this attempt was refreshed. */
  const [refreshes, setRefreshes] = useState<{
    fetcher: typeof fetcher;
    attempt: number;
    count: number;
  }>();
  const [last, setLast] = useState<LastAnswer<Answer>>();
  const retryDelay = useRef(RETRY_DELAY_MS);
  useAutoRefresh(() => {
    retryDelay.current = RETRY_DELAY_MS;
    setRefreshes((before) => ({ fetcher, attempt, count: before ? before.count + 1 : 1 }));
  });
  const refreshCount =
    refreshes?.fetcher === fetcher && refreshes?.attempt === attempt ? refreshes.count : 0;

  const storeAnswer = useCallback(
    (answer?: Answer) => {
      if (!fetcher) return;
      setLast((last) => {
        const before =
          last?.fetcher === fetcher && last.attempt === attempt ? last.answer : undefined;
        // A refresh that fails leaves the data as it was.
        if (answer === undefined && before !== undefined) return last;
        // What hasn't changed stays the same object, so that the page doesn't draw it again.
        return { fetcher, attempt, answer: replaceEqualDeep(before, answer), at: clock.now() };
      });
    },
    [fetcher, attempt],
  );

  useEffect(() => {
    if (!fetcher) return;
    const controller = new AbortController();
    const settle = (answer?: Answer) => {
      if (!controller.signal.aborted) storeAnswer(answer);
    };
    const timer = timeoutSeconds && setTimeout(settle, timeoutSeconds * 1000);
    let retry: ReturnType<typeof setTimeout> | undefined;
    fetcher(readFrom, { signal: controller.signal, isBackground: refreshCount > 0 })
      .then(settle, (error: Error) => {
        if (controller.signal.aborted) return;
        console.error(error.message);
        settle();
        if (refreshCount === 0) return;
        const refreshAgain = () =>
          setRefreshes((last) => last && { ...last, count: last.count + 1 });
        retry = setTimeout(refreshAgain, retryDelay.current);
        retryDelay.current *= 2;
      })
      .finally(() => clearTimeout(timer));
    return () => {
      controller.abort();
      clearTimeout(timer);
      clearTimeout(retry);
    };
  }, [fetcher, storeAnswer, refreshCount, timeoutSeconds]);

  const current = last?.fetcher === fetcher && last?.attempt === attempt ? last : undefined;
  const latest = useRef({ fetcher, current, storeAnswer });
  latest.current = { fetcher, current, storeAnswer };
  return {
    data: current?.answer,
    dataUpdatedAt: current?.at,
    isLoading: fetcher !== undefined && !current,
    hasFailed: current !== undefined && current.answer === undefined,
    refetch: useCallback(() => setAttempt((before) => before + 1), []),
    /**
     * The data for what the user does right now, refreshed first if it has grown old. If that fails, the old data has
     * to do.
     */
    getFreshData: useCallback(async (): Promise<Answer | undefined> => {
      const { fetcher, current, storeAnswer } = latest.current;
      if (!fetcher || !current || !isStale(current.at.getTime())) return current?.answer;
      try {
        const answer = await fetcher(readFrom, {
          signal: new AbortController().signal,
          isBackground: true,
        });
        // Other data may have been asked for meanwhile.
        if (latest.current.storeAnswer === storeAnswer) storeAnswer(answer);
        return answer;
      } catch (error) {
        console.error((error as Error).message);
        return current.answer;
      }
    }, []),
  };
}
