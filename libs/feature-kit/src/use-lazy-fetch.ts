import { isStale, type RefreshInterval } from '@mobile/platform';
import { useEffect, useRef, useState } from 'react';
import { type ReadFrom, readFrom } from './fetch-once';
import { type IsLatest, takeLatest } from './take-latest';
import { RETRY_DELAY_MS, useAutoRefresh } from './use-auto-refresh';

export interface LazyFetchContext {
  readFrom: ReadFrom;
  isLatest: IsLatest;
  /**
   * The user hasn't asked this time: what was found before stays if nothing newer can be had, and the user hears
   * nothing of it.
   */
  isBackground: boolean;
}

/**
 * For what users look up again and again, by a tap or while typing, and what the page keeps in a state of its own.
 * Gives the function that looks up, whose members control the renewal. Only the newest call counts. When its answer has
 * grown old the same is looked up again, until the call is dropped.
 * @param run asks, and sets the state. When it raises at a renewal, it is tried again soon
 */
export function useLazyFetch<Args extends unknown[], Result>(
  run: (look: LazyFetchContext, ...args: Args) => Promise<Result>,
  interval?: RefreshInterval,
) {
  const now = useRef(run);
  now.current = run;
  const [lookUp] = useState(() => {
    /** What was looked up last. Nothing before the first call, and once it is dropped. */
    let last: Args | undefined;
    let running: Promise<Result> | undefined;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const start = takeLatest((isLatest, isBackground: boolean, ...args: Args) => {
      clearTimeout(retry);
      const own = now.current({ readFrom, isLatest, isBackground }, ...args).finally(() => {
        if (running === own) running = undefined;
      });
      running = own;
      return own;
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
         * For an answer that was just found in another way. From now on it is renewed as if this had been called with
         * these arguments.
         */
        keepFresh(...args: Args) {
          last = args;
        },
        /**
         * For results of an earlier visit to the page. They are renewed as after `keepFresh`, and at once if they are
         * old already.
         * @param at when it was found, in milliseconds
         */
        restore(at: number, ...args: Args) {
          last = args;
          if (isStale(at)) refreshWithRetry();
        },
        /** Ends the renewals. The answer to a call that still runs counts no more. */
        cancel() {
          last = undefined;
          running = undefined;
          clearTimeout(retry);
          start.cancel();
        },
        /** Looks the same up again. If a call still runs, this gives its answer, and asks nothing new. */
        refresh,
        /** Does the same as `refresh`, and tries again until that succeeds. */
        refreshWithRetry,
      },
    );
  });
  useAutoRefresh(lookUp.refreshWithRetry, interval);
  useEffect(() => lookUp.cancel, [lookUp]);
  return lookUp;
}
