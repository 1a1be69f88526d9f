import { expect, test } from 'vitest';
import type { Pass } from './counted-item';
import { type Screen, type Step, screenAfter } from './screen-after';

test.each<[Step, Pass, number, Screen, Screen]>([
  ['save', 'first', 3, 'list', 'list'],
  ['next', 'first', 3, 'scanner', 'scanner'],
  ['next', 'first again', 3, 'scanner', 'scanner'],
  ['save', 'recount', 3, 'status', 'status'],
  ['next', 'recount', 3, 'status', 'status'],
  ['save', 'first', 1, 'list', 'list'],
  ['save', 'first again', 1, 'status', 'list'],
])('%s in the %s of %d lines: %s once continued, %s once confirmed', (...row) => {
  const [step, pass, lines, ...screens] = row;
  const after = (['continue', 'confirm'] as const).map((answer) =>
    screenAfter({ answer, step, pass, lines }),
  );
  expect(after).toEqual(screens);
});
