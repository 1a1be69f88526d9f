import type { Pass } from './counted-item';

/** The button that was pressed on the count screen. */
export type Step = 'save' | 'next';
export type Screen = 'status' | 'list' | 'scanner';

interface Answered {
  answer: 'continue' | 'confirm';
  step: Step;
  pass: Pass;
  /** Lines of the invoice. */
  lines: number;
}

/** Where the user goes on after a count that had to be confirmed. */
export function screenAfter({ answer, step, pass, lines }: Answered): Screen {
  if (pass === 'recount') return 'status';
  if (lines === 1) return answer === 'continue' && pass !== 'first' ? 'status' : 'list';
  return step === 'save' ? 'list' : 'scanner';
}
