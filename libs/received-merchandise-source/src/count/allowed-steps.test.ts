import { expect, test } from 'vitest';
import { allowedSteps } from './allowed-steps';

const right = { countIsLower: false };
const lower = { countIsLower: true };

interface Case {
  name: string;
  progress: Partial<Parameters<typeof allowedSteps>[0]>;
  next: boolean;
  save: boolean;
}

test.each<Case>([
  { name: 'the only line of an invoice', progress: { lines: 1 }, next: false, save: true },
  { name: 'the first of several lines', progress: {}, next: true, save: false },
  { name: 'the second line', progress: { counted: [right] }, next: true, save: true },
  {
    name: 'a line that is counted again after all lines are counted',
    progress: { counted: [right, lower, right] },
    next: false,
    save: true,
  },
  {
    name: 'a recount of pieces before a number is typed',
    progress: { pass: 'recount', counted: [lower, right, right] },
    next: false,
    save: false,
  },
  {
    name: 'a recount of pieces with a typed number',
    progress: { pass: 'recount', counted: [lower, right, right], isTyped: true },
    next: true,
    save: true,
  },
  {
    name: 'a recount that confirms a weight',
    progress: { pass: 'recount', counted: [lower, right, right], isWeighed: true },
    next: true,
    save: true,
  },
  {
    name: 'a recount when no line is short',
    progress: { pass: 'recount', counted: [right, right, right], isTyped: true },
    next: false,
    save: true,
  },
  {
    name: 'a recount when lines are still uncounted',
    progress: { pass: 'recount', counted: [right], uncounted: 2, isTyped: true },
    next: true,
    save: true,
  },
])(
  '$name: the next product may follow: $next, the count may be saved: $save',
  ({ progress, next, save }) => {
    const usual = { lines: 3, counted: [], uncounted: 0, pass: 'first' as const, isWeighed: false };
    expect(allowedSteps({ ...usual, isTyped: false, ...progress })).toEqual({ next, save });
  },
);
