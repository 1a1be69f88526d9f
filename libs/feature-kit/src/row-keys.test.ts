import { expect, test } from 'vitest';
import { rowKeys } from './row-keys';

test('rows without a key get one, and rows with the same key get different ones', () => {
  const numbers = ['12', undefined, '7', '12', null, '', '12'];
  const keys = rowKeys(numbers, (number) => number);
  expect([keys[0], keys[2]]).toEqual(['12', '7']);
  expect(new Set(keys).size).toBe(numbers.length);
});
