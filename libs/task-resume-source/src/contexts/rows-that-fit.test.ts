import { expect, test } from 'vitest';
import { rowsThatFit } from './rows-that-fit';

const ANSWER = { rows: [{ store: 'B031' }, { store: 'B034' }], stores: ['B031', 'B034', 'B060'] };

test.each([
  ['a store with tasks', ['B034'], [{ store: 'B034' }]],
  ['a store without tasks', ['B060'], []],
  ['a store that it was not about', ['B034', 'B070'], undefined],
])('an earlier answer gives the right rows for %s', (_, stores, rows) => {
  expect(rowsThatFit(ANSWER, stores)?.rows).toEqual(rows);
  expect(rowsThatFit({}, stores)).toBeUndefined();
});
