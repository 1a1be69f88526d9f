import { expect, test } from 'vitest';
import { collectedOf, totalOf } from './collected';
import type { Pass } from './counted-item';

test.each<[string, number, boolean, Pass, number, number]>([
  ['', 0, false, 'first', 0, 0],
  ['', 10, false, 'first', 10, 0],
  ['5', 10, false, 'first', 15, 15],
  ['0', 10, false, 'first again', 10, 10],
  ['5', 10, false, 'recount', 5, 5],
  ['', 10, false, 'recount', 0, 0],
  ['0.2', 0.1, true, 'first', 0.3, 0.3],
  ['0.5', 2.5, true, 'recount', 3, 3],
  ['', 2.5, true, 'recount', 2.5, 2.5],
])('%j typed after %d (by weight: %s), %s: shows %d, records %d', (...row) => {
  const [typed, before, isWeighed, pass, shown, recorded] = row;
  const input = { typed, before, isWeighed, pass };
  expect([collectedOf(input), totalOf(input)]).toEqual([shown, recorded]);
});
