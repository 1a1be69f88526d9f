import { expect, test } from 'vitest';
import { allowedSteps } from './allowed-steps';

const right = { countIsLower: false };
const lower = { countIsLower: true };

type Case = [string, Partial<Parameters<typeof allowedSteps>[0]>, boolean, boolean];

test.each<Case>([
  ['the only line', { lines: 1 }, false, true],
  ['the first of several', {}, true, false],
  ['a later one', { counted: [right] }, true, true],
  ['once all are counted', { counted: [right, lower, right] }, false, true],
  ['a recount without a number', { pass: 'recount', counted: [lower, right, right] }, false, false],
  [
    'a recount with one',
    { pass: 'recount', counted: [lower, right, right], isTyped: true },
    true,
    true,
  ],
  [
    'a weight confirmed',
    { pass: 'recount', counted: [lower, right, right], isWeighed: true },
    true,
    true,
  ],
  [
    'a recount with only higher counts left',
    { pass: 'recount', counted: [right, right, right], isTyped: true },
    false,
    true,
  ],
  [
    'the recount of a line never counted',
    { pass: 'recount', counted: [right], uncounted: 2, isTyped: true },
    true,
    true,
  ],
])('%s: next %o is %s, saving %s', (_, progress, next, save) => {
  const usual = { lines: 3, counted: [], uncounted: 0, pass: 'first' as const, isWeighed: false };
  expect(allowedSteps({ ...usual, isTyped: false, ...progress })).toEqual({ next, save });
});
