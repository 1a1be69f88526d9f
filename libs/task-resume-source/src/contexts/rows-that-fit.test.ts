import { expect, test } from 'vitest';
import { rowsThatFit } from './rows-that-fit';

const ANSWER = { rows: [{ store: 'B031' }, { store: 'B034' }], stores: ['B031', 'B034', 'B060'] };

test.each([
  ['one of them', ['B034'], [{ store: 'B034' }]],
  ['one that has nothing to do', ['B060'], []],
  ['one that nobody has asked about', ['B034', 'B070'], undefined],
])('after a failure for %s', (_, stores, rows) => {
  expect(rowsThatFit(ANSWER, stores)?.rows).toEqual(rows);
  expect(rowsThatFit({}, stores)).toBeUndefined();
});
