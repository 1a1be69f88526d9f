import { useState } from 'react';

type Question = 'send' | 'recount' | 'reject';

/** What the user is asked about the task. Once a colleague has taken it on, the question no longer stands. */
export function useQuestion(step?: string) {
  const [asked, setAsked] = useState<{ question: Question; step?: string }>();
  return {
    question: asked?.step === step ? asked?.question : undefined,
    ask: (question: Question) => () => setAsked({ question, step }),
    close: () => setAsked(undefined),
  };
}
