import { expect, test } from 'vitest';
import type { Pass } from './counted-item';
import { type Screen, type Step, screenAfter } from './screen-after';

test.each<[Step, Pass, number, Screen, Screen]>([
  ['save', 1, 3, 'list', 'list'],
  ['next', 1, 3, 'scanner', 'scanner'],
  ['next', 2, 3, 'scanner', 'scanner'],
  ['save', 4, 3, 'status', 'status'],
  ['next', 4, 3, 'status', 'status'],
  ['save', 1, 1, 'list', 'list'],
  ['save', 2, 1, 'status', 'list'],
])('%s in pass %d of %d lines: %s once continued, %s once confirmed', (...row) => {
  const [step, pass, lines, ...screens] = row;
  const after = (['continue', 'confirm'] as const).map((answer) =>
    screenAfter({ answer, step, pass, lines }),
  );
  expect(after).toEqual(screens);
});
