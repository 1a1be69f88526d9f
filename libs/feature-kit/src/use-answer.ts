import { replaceEqualDeep } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';
import { useRenewal } from './use-renewal';

/**
 * Raises when there is no answer to be had.
 * @param end tells that nobody waits for it any more. A call that takes as long as it likes must end then: it holds one
 *   of the few connections that a browser has to a service, and the next questions would wait behind it.
 */
export type Ask<Answer> = (end: AbortSignal) => Promise<Answer>;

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
  const [renewal, setRenewal] = useState(0);
  const [last, setLast] = useState<Settled<Answer>>();
  useRenewal(() => setRenewal((before) => before + 1));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a renewal is a reason to ask again
  useEffect(() => {
    if (!ask) return;
    const end = new AbortController();
    const settle = (answer?: Answer) => {
      if (end.signal.aborted) return;
      setLast((last) => {
        const before = last?.ask === ask && last.attempt === attempt ? last.answer : undefined;
        if (answer === undefined && before !== undefined) return last;
        return { ask, attempt, answer: replaceEqualDeep(before, answer), at: new Date() };
      });
    };
    const timer = patience && setTimeout(settle, patience * 1000);
    ask(end.signal)
      .then(settle, (error: Error) => {
        if (!end.signal.aborted) console.error(error.message);
        settle();
      })
      .finally(() => clearTimeout(timer));
    return () => {
      end.abort();
      clearTimeout(timer);
    };
  }, [ask, attempt, renewal, patience]);

  const own = last?.ask === ask && last?.attempt === attempt ? last : undefined;
  return {
    answer: own?.answer,
    answeredAt: own?.at,
    isComing: ask !== undefined && !own,
    hasFailed: own !== undefined && own.answer === undefined,
    /** Asks again. */
    load: useCallback(() => setAttempt((before) => before + 1), []),
  };
}
