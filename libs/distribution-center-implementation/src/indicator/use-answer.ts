import { useCallback, useEffect, useState } from 'react';

interface Settled<Row> {
  ask: Ask<Row>;
  attempt: number;
  /** Nothing after a failure. */
  rows?: Row[];
  at: Date;
}

export type Ask<Row> = () => Promise<Row[]>;

const NONE: never[] = [];

/** What came of the newest question; another `ask` is a new question, and the answer to the former one is dropped. */
export function useAnswer<Row>(ask: Ask<Row>) {
  const [attempt, setAttempt] = useState(0);
  const [last, setLast] = useState<Settled<Row>>();

  useEffect(() => {
    let isWanted = true;
    const settle = (rows?: Row[]) => {
      if (isWanted) setLast({ ask, attempt, rows, at: new Date() });
    };
    ask().then(settle, (error: Error) => {
      console.error('Error when get indicator:', error.message);
      settle();
    });
    return () => {
      isWanted = false;
    };
  }, [ask, attempt]);

  const answer = last?.ask === ask && last.attempt === attempt ? last : undefined;
  return {
    rows: answer?.rows ?? NONE,
    answeredAt: answer?.at,
    isComing: !answer,
    hasFailed: answer !== undefined && !answer.rows,
    load: useCallback(() => setAttempt((before) => before + 1), []),
  };
}
