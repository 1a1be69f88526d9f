import { useCallback, useEffect, useState } from 'react';

/** Raises when there is no answer to be had. */
export type Ask<Answer> = () => Promise<Answer>;

interface Settled<Answer> {
  ask: Ask<Answer>;
  attempt: number;
  /** Nothing after a failure. */
  answer?: Answer;
  at: Date;
}

/**
 * What came of a page's newest question. Another `ask` is a new question: what came of the former one goes, and its
 * late answer is dropped. Without one nothing is asked.
 */
export function useAnswer<Answer>(ask: Ask<Answer> | undefined) {
  const [attempt, setAttempt] = useState(0);
  const [last, setLast] = useState<Settled<Answer>>();

  useEffect(() => {
    if (!ask) return;
    let isWanted = true;
    const settle = (answer?: Answer) => {
      if (isWanted) setLast({ ask, attempt, answer, at: new Date() });
    };
    ask().then(settle, (error: Error) => {
      console.error(error.message);
      settle();
    });
    return () => {
      isWanted = false;
    };
  }, [ask, attempt]);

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
