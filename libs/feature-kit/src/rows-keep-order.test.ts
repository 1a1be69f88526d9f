import { expect, test } from 'vitest';
import { rowsKeepOrder } from './rows-keep-order';

/** Each letter is a row. */
test.each<[what: string, before: string, after: string, keepOrder: boolean]>([
  ['some rows came and some went', 'abcde', 'xbyde', true],
  ['all rows are new', 'abc', 'xyz', true],
  ['one row moved up', 'abcde', 'dabce', false],
  ['the list was turned round', 'abc', 'cba', false],
])('%s (from %s to %s): the rows that stayed keep their order: %s', (_, before, after, kept) => {
  expect(rowsKeepOrder([...before], [...after])).toBe(kept);
});
