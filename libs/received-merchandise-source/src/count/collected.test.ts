import { expect, test } from 'vitest';
import { collectedOf, totalOf } from './collected';
import type { Pass } from './counted-item';

test.each<[string, number, boolean, Pass, number, number]>([
  ['', 0, false, 1, 0, 0],
  ['', 10, false, 1, 10, 0],
  ['5', 10, false, 1, 15, 15],
  ['0', 10, false, 2, 10, 10],
  ['5', 10, false, 4, 5, 5],
  ['', 10, false, 4, 0, 0],
  ['0.2', 0.1, true, 1, 0.3, 0.3],
  ['0.5', 2.5, true, 4, 3, 3],
  ['', 2.5, true, 4, 2.5, 2.5],
])('%j typed after %d (by weight: %s), pass %d: shows %d, records %d', (...row) => {
  const [typed, before, isWeighed, pass, shown, recorded] = row;
  const input = { typed, before, isWeighed, pass };
  expect([collectedOf(input), totalOf(input)]).toEqual([shown, recorded]);
});
