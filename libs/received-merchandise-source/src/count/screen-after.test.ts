import { expect, test } from 'vitest';
import type { Pass } from './counted-item';
import { type Screen, type Step, screenAfter } from './screen-after';

interface Case {
  step: Step;
  pass: Pass;
  lines: number;
  /** After a count that fits the invoice: the user is asked nothing. */
  unasked: Screen;
  /** After a count that differs from the invoice: the user has answered "continue" or "confirm". */
  continued: Screen;
  confirmed: Screen;
}

test.each<Case>([
  { step: 'save', pass: 'first', lines: 3, unasked: 'list', continued: 'list', confirmed: 'list' },
  {
    step: 'next',
    pass: 'first',
    lines: 3,
    unasked: 'scanner',
    continued: 'scanner',
    confirmed: 'scanner',
  },
  {
    step: 'next',
    pass: 'first again',
    lines: 3,
    unasked: 'scanner',
    continued: 'scanner',
    confirmed: 'scanner',
  },
  {
    step: 'save',
    pass: 'recount',
    lines: 3,
    unasked: 'status',
    continued: 'status',
    confirmed: 'status',
  },
  {
    step: 'next',
    pass: 'recount',
    lines: 3,
    unasked: 'status',
    continued: 'status',
    confirmed: 'status',
  },
  { step: 'save', pass: 'first', lines: 1, unasked: 'list', continued: 'list', confirmed: 'list' },
  {
    step: 'save',
    pass: 'first again',
    lines: 1,
    unasked: 'list',
    continued: 'status',
    confirmed: 'list',
  },
])('after "$step" in the pass "$pass", for an invoice of $lines lines', (row) => {
  const { step, pass, lines, ...screens } = row;
  const after = (answer?: 'continue' | 'confirm') => screenAfter({ answer, step, pass, lines });
  expect({
    unasked: after(),
    continued: after('continue'),
    confirmed: after('confirm'),
  }).toEqual(screens);
});
