import { useState } from 'react';

type Question = 'send' | 'recount' | 'reject';

/** Which dialog about the task is open. The dialog closes by itself when a colleague moves the task to another step. */
export function useQuestion(step?: string) {
  const [asked, setAsked] = useState<{ question: Question; step?: string }>();
  return {
    question: asked?.step === step ? asked?.question : undefined,
    ask: (question: Question) => () => setAsked({ question, step }),
    close: () => setAsked(undefined),
  };
}
