import { expect, test } from 'vitest';
import { storeCode } from './store-code';

test.each([
  [7, 'B007'],
  ['45', 'B045'],
  [999, 'B999'],
  // From 1000 on, an "O" takes the place of the first digit.
  [1000, 'O000'],
  ['1234', 'O234'],
])('the number %s on a till’s receipt means the store %s', (number, code) =>
  expect(storeCode(number)).toBe(code),
);
