import { useState } from 'react';

type DialogName = 'send' | 'recount' | 'reject';

/** Which dialog about the task is open. The dialog closes by itself when a colleague moves the task to another step. */
export function useQuestion(step?: string) {
  const [asked, setAsked] = useState<{ question: DialogName; step?: string }>();
  return {
    question: asked?.step === step ? asked?.question : undefined,
    ask: (question: DialogName) => () => setAsked({ question, step }),
    close: () => setAsked(undefined),
  };
}
