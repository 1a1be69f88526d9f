import type { Pass } from './counted-item';

/** The button pressed on the count screen. */
export type Step = 'save' | 'next';
export type Screen = 'status' | 'list' | 'scanner';

interface Recorded {
  /** How the user kept a count that differs from the invoice: by the button "Continuar" or by "Confirmar". */
  answer?: 'continue' | 'confirm';
  step: Step;
  /** In "first again" and "recount" the user has seen the status list. */
  pass: Pass;
  /** Of the invoice, as `joinLines` gives them. */
  lines: number;
}

export function screenAfter({ answer, step, pass, lines }: Recorded): Screen {
  if (pass === 'recount') return 'status';
  // An invoice of one line has no next product. A user who has seen the status list and keeps a count that is too low
  // ("continue") finds it there.
  if (lines === 1) return answer === 'continue' && pass !== 'first' ? 'status' : 'list';
  return step === 'save' ? 'list' : 'scanner';
}
