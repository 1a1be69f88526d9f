import { expect, test } from 'vitest';
import { rowsKeepOrder } from './rows-keep-order';

test.each<[what: string, before: string, after: string, keepOrder: boolean]>([
  ['some came and some went', 'abcde', 'xbyde', true],
  ['all are new', 'abc', 'xyz', true],
  ['one moved up', 'abcde', 'dabce', false],
  ['another order', 'abc', 'cba', false],
])('%s', (_, before, after, kept) => {
  expect(rowsKeepOrder([...before], [...after])).toBe(kept);
});
