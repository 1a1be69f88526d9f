import { expect, test } from 'vitest';
import { fitWidths } from './fit-widths';

// The widths that the columns want, and those that they get where there is room for 100.
test.each([
  ['there is room for all', [10, 30, 20], [10, 30, 20]],
  ['the widest gives way', [10, 90, 20], [10, 70, 20]],
  ['the wider ones share what the others leave', [90, 10, 80], [45, 10, 45]],
])('%s', (_, wanted, given) => {
  expect(fitWidths(wanted, 100)).toEqual(given);
});
