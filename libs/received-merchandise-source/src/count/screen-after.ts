import type { Pass } from './counted-item';

/** The button that was pressed on the count screen. */
export type Step = 'save' | 'next';
export type Screen = 'status' | 'list' | 'scanner';

interface Recorded {
  /** What the user answered when the count differed from the invoice. */
  answer?: 'continue' | 'confirm';
  step: Step;
  pass: Pass;
  /** Lines of the invoice. */
  lines: number;
}

/** The screen that follows once a count is recorded. */
export function screenAfter({ answer, step, pass, lines }: Recorded): Screen {
  if (pass === 'recount') return 'status';
  // "continue" keeps a count that is too low. A user who has seen the status list before finds it there again.
  if (lines === 1) return answer === 'continue' && pass !== 'first' ? 'status' : 'list';
  return step === 'save' ? 'list' : 'scanner';
}
