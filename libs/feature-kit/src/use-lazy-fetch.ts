import { isStale, type RefreshInterval } from '@mobile/platform';
import { useEffect, useRef, useState } from 'react';
import { type ReadFrom, readFrom } from './fetch-once';
import { type IsLatest, takeLatest } from './take-latest';
import { RETRY_DELAY_MS, useAutoRefresh } from './use-auto-refresh';

export interface LazyFetchContext {
  readFrom: ReadFrom;
  isLatest: IsLatest;
  /**
   * The app refreshes by itself: after a failure the old result stays, and the user isn't told.
   */
  isBackground: boolean;
}

/**
 * For what users look up by a tap or while typing, and what the page keeps in a state of its own. Returns the function
 * that looks up. Only its latest call counts: it is repeated when its result has grown old, until `cancel`.
 * @param run fetches, and sets the state. When it throws during a refresh, it is retried soon
 * @param interval how often results are refreshed, at most; every five minutes if not given. The user's own lookups
 *   don't put that off
 */
export function useLazyFetch<Args extends unknown[], Result>(
  run: (context: LazyFetchContext, ...args: Args) => Promise<Result>,
  interval?: RefreshInterval,
) {
  const latest = useRef(run);
  latest.current = run;
  const [lookUp] = useState(() => {
    /** What was looked up last. Missing before the first call, and after `cancel`. */
    let last: Args | undefined;
    let running: Promise<Result> | undefined;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const start = takeLatest((isLatest, isBackground: boolean, ...args: Args) => {
      clearTimeout(retry);
      const result = latest.current({ readFrom, isLatest, isBackground }, ...args).finally(() => {
        if (running === result) running = undefined;
      });
      running = result;
      return result;
    });
    const refresh = (): Promise<Result> | undefined => running ?? (last && start(true, ...last));
    function refreshWithRetry(delay = RETRY_DELAY_MS): void {
      refresh()?.catch((error: Error) => {
        console.error(error.message);
        clearTimeout(retry);
        retry = setTimeout(refreshWithRetry, delay, 2 * delay);
      });
    }
    return Object.assign(
      (...args: Args): Promise<Result> => {
        last = args;
        return start(false, ...args);
      },
      {
        /**
         * For a result that was just found in another way: refreshes it as if it had been looked up with these
         * arguments.
         */
        keepFresh(...args: Args) {
          last = args;
        },
        /**
         * For results of an earlier visit to the page. Refreshes them at once if they are older than five minutes, whatever
         * the `interval`, and later as after `keepFresh`.
         * @param at when it was found, in milliseconds
         */
        refreshWhenStale(at: number, ...args: Args) {
          last = args;
          if (isStale(at)) refreshWithRetry();
        },
        /** Ends the refreshes. The answer to a call that still runs counts no more. */
        cancel() {
          last = undefined;
          running = undefined;
          clearTimeout(retry);
          start.cancel();
        },
        /** Looks the same up again. If a call still runs, this gives its answer. */
        refresh,
        /** As `refresh`, but tries again until that succeeds. */
        refreshWithRetry,
      },
    );
  });
  useAutoRefresh(lookUp.refreshWithRetry, interval);
  useEffect(() => lookUp.cancel, [lookUp]);
  return lookUp;
}
