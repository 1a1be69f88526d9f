import { expect, test } from 'vitest';
import { parseHistoryAuthor } from './parse-history-author';

test.each([
  ['CAIO LIMA - 23/12/2026', 'CAIO LIMA', '23/12/2026'],
  ['ANA-CLARA SOUZA - 23/12/2026 - 09:41', 'ANA-CLARA SOUZA', '23/12/2026'],
  ['CAIO LIMA -23/12/2026', 'CAIO LIMA', '23/12/2026'],
  ['CAIO LIMA', 'CAIO LIMA', ''],
  [null, '', ''],
])('a history entry of "%s" was written by "%s" on "%s"', (origin, user, date) => {
  expect(parseHistoryAuthor(origin)).toEqual({ user, date });
});
