import { clock, hasGrownOld } from '@mobile/platform';
import { replaceEqualDeep } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type From, from } from './ask';
import { RETRY_AFTER, useRenewal } from './use-renewal';

export interface Asking {
  /**
   * Tells that nobody waits for the answer any more. A call that takes as long as it likes must end then: it holds one
   * of the few connections that a browser has to a service, and the next questions would wait behind it.
   */
  end: AbortSignal;
  /** Nobody has asked: the user hears nothing of a failure. */
  isRenewal: boolean;
}

/** Raises when there is no answer to be had. */
export type Ask<Answer> = (from: From, asking: Asking) => Promise<Answer>;

interface Settled<Answer> {
  ask: Ask<Answer>;
  attempt: number;
  /** Nothing after a failure, and as long as only the patience has ended. */
  answer?: Answer;
  at: Date;
}

/**
 * What came of a page's newest question. Another `ask` is a new question: what came of the former one goes, and its
 * late answer is dropped. Without one nothing is asked. Of a page that was left open over night the same is asked once
 * more, and its answer stays until a newer one is there.
 * @param patience seconds after which it counts as failed. An answer that comes later still takes its place.
 */
export function useAnswer<Answer>(ask: Ask<Answer> | undefined, patience?: number) {
  const [attempt, setAttempt] = useState(0);
  const [renewed, setRenewed] = useState<{ ask: typeof ask; attempt: number; time: number }>();
  const [last, setLast] = useState<Settled<Answer>>();
  const pause = useRef(RETRY_AFTER);
  useRenewal(() => {
    pause.current = RETRY_AFTER;
    setRenewed((before) => ({ ask, attempt, time: before ? before.time + 1 : 1 }));
  });
  const renewal = renewed?.ask === ask && renewed?.attempt === attempt ? renewed.time : 0;

  const keep = useCallback(
    (answer?: Answer) => {
      if (!ask) return;
      setLast((last) => {
        const before = last?.ask === ask && last.attempt === attempt ? last.answer : undefined;
        if (answer === undefined && before !== undefined) return last;
        return { ask, attempt, answer: replaceEqualDeep(before, answer), at: clock.now() };
      });
    },
    [ask, attempt],
  );

  useEffect(() => {
    if (!ask) return;
    const end = new AbortController();
    const settle = (answer?: Answer) => {
      if (!end.signal.aborted) keep(answer);
    };
    const timer = patience && setTimeout(settle, patience * 1000);
    let retry: ReturnType<typeof setTimeout> | undefined;
    ask(from, { end: end.signal, isRenewal: renewal > 0 })
      .then(settle, (error: Error) => {
        if (end.signal.aborted) return;
        console.error(error.message);
        settle();
        if (renewal === 0) return;
        const renewAgain = () => setRenewed((last) => last && { ...last, time: last.time + 1 });
        retry = setTimeout(renewAgain, pause.current);
        pause.current *= 2;
      })
      .finally(() => clearTimeout(timer));
    return () => {
      end.abort();
      clearTimeout(timer);
      clearTimeout(retry);
    };
  }, [ask, keep, renewal, patience]);

  const own = last?.ask === ask && last?.attempt === attempt ? last : undefined;
  const now = useRef({ ask, own, keep });
  now.current = { ask, own, keep };
  return {
    answer: own?.answer,
    answeredAt: own?.at,
    isComing: ask !== undefined && !own,
    hasFailed: own !== undefined && own.answer === undefined,
    /** Asks again. */
    load: useCallback(() => setAttempt((before) => before + 1), []),
    /**
     * The answer for what the user does right now: one that has grown old is asked for anew first, and stands in where
     * that fails.
     */
    ofNow: useCallback(async (): Promise<Answer | undefined> => {
      const { ask, own, keep } = now.current;
      if (!ask || !own || !hasGrownOld(own.at.getTime())) return own?.answer;
      try {
        const answer = await ask(from, { end: new AbortController().signal, isRenewal: true });
        // Whoever couldn't wait for it may have asked something else since.
        if (now.current.keep === keep) keep(answer);
        return answer;
      } catch (error) {
        console.error((error as Error).message);
        return own.answer;
      }
    }, []),
  };
}
