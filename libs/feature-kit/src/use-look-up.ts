import { hasGrownOld, type RenewalPace } from '@mobile/platform';
import { useEffect, useRef, useState } from 'react';
import { type From, from } from './ask';
import { type IsNewest, latest } from './latest';
import { RETRY_DELAY_MS, useRenewal } from './use-renewal';

export interface LookingUp {
  from: From;
  isNewest: IsNewest;
  /**
   * The user hasn't asked this time: what was found before stays if nothing newer can be had, and the user hears
   * nothing of it.
   */
  isRenewal: boolean;
}

/**
 * For what users look up again and again, by a tap or while typing, and what the page keeps in a state of its own.
 * Gives the function that looks up, whose members control the renewal. Only the newest call counts. When its answer has
 * grown old the same is looked up again, until the call is dropped.
 * @param run asks, and sets the state. When it raises at a renewal, it is tried again soon
 */
export function useLookUp<Args extends unknown[], Result>(
  run: (look: LookingUp, ...args: Args) => Promise<Result>,
  pace?: RenewalPace,
) {
  const now = useRef(run);
  now.current = run;
  const [lookUp] = useState(() => {
    /** What was looked up last. Nothing before the first call, and once it is dropped. */
    let last: Args | undefined;
    let running: Promise<Result> | undefined;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const start = latest((isNewest, isRenewal: boolean, ...args: Args) => {
      clearTimeout(retry);
      const own = now.current({ from, isNewest, isRenewal }, ...args).finally(() => {
        if (running === own) running = undefined;
      });
      running = own;
      return own;
    });
    const renew = (): Promise<Result> | undefined => running ?? (last && start(true, ...last));
    function keepUp(pause = RETRY_DELAY_MS): void {
      renew()?.catch((error: Error) => {
        console.error(error.message);
        clearTimeout(retry);
        retry = setTimeout(keepUp, pause, 2 * pause);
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
        follow(...args: Args) {
          last = args;
        },
        /**
         * For results of an earlier visit to the page. They are renewed as after `follow`, and at once if they are old
         * already.
         * @param at when it was found, in milliseconds
         */
        resume(at: number, ...args: Args) {
          last = args;
          if (hasGrownOld(at)) keepUp();
        },
        /** Ends the renewals. The answer to a call that still runs counts no more. */
        drop() {
          last = undefined;
          running = undefined;
          clearTimeout(retry);
          start.drop();
        },
        /** Looks the same up again. If a call still runs, this gives its answer, and asks nothing new. */
        renew,
        /** Does the same as `renew`, and tries again until that succeeds. */
        keepUp,
      },
    );
  });
  useRenewal(lookUp.keepUp, pace);
  useEffect(() => lookUp.drop, [lookUp]);
  return lookUp;
}
