import { expect, test } from 'vitest';
import { totalOf } from './total-of';

test.each([
  [[0.1, 0.2], 0.3],
  [[1.005, 2.1, 0.0004], 3.105],
  [[2, undefined, null], 2],
  [['3', '4.5', ''], 7.5],
  [[], 0],
])('the quantities %j make %d', (counts, total) => {
  expect(totalOf(...counts)).toBe(total);
});
