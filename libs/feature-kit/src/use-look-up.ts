import { hasGrownOld } from '@mobile/platform';
import { useEffect, useRef, useState } from 'react';
import { type From, from } from './ask';
import { type IsNewest, latest } from './latest';
import { RETRY_AFTER, useRenewal } from './use-renewal';

export interface LookingUp {
  from: From;
  isNewest: IsNewest;
  /** Nobody has asked: what was found before stays if nothing newer can be had, and the user hears nothing of it. */
  isRenewal: boolean;
}

/**
 * For what the user looks up again and again, by a tap or while typing, and a state of its own keeps. Only the newest
 * call counts. Once its answer has grown old the same is looked up again, until the call is dropped.
 * @param run a renewal that raises is tried again soon
 * @param every as for `useRenewal`
 */
export function useLookUp<Args extends unknown[], Result>(
  run: (look: LookingUp, ...args: Args) => Promise<Result>,
  every?: number,
) {
  const now = useRef(run);
  now.current = run;
  const [lookUp] = useState(() => {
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
    function keepUp(pause = RETRY_AFTER): void {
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
        /** What was just found with these in another way is renewed from now on, too. */
        follow(...args: Args) {
          last = args;
        },
        /**
         * The same for what an earlier visit has found, which nobody has renewed since: at once if it has grown old.
         * @param at when it was found, in milliseconds
         */
        resume(at: number, ...args: Args) {
          last = args;
          if (hasGrownOld(at)) keepUp();
        },
        /** What still runs has lost its say, and nothing is renewed any more. */
        drop() {
          last = undefined;
          running = undefined;
          clearTimeout(retry);
          start.drop();
        },
        /** Looks the same up again. Whoever still waits for the first answer gets that: it may come with a failure. */
        renew,
        /** The same until it succeeds. */
        keepUp,
      },
    );
  });
  useRenewal(lookUp.keepUp, every);
  useEffect(() => lookUp.drop, [lookUp]);
  return lookUp;
}
