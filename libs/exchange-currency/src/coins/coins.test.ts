import { expect, test } from 'vitest';
import { countCoin, INITIAL_VALUES_COINS, totalOf } from './coins';

/** The `order` of the coin of 25 centavos. */
const QUARTER = 3;

test.each([
  ['007', 7, 1.75],
  ['1a2', 12, 3],
  ['', 0, 0],
  // A count that is too long changes nothing.
  ['123456', 0, 0],
])('a count typed as %j gives %d quarters, worth %d reais', (typed, units, value) => {
  const coins = countCoin(INITIAL_VALUES_COINS, QUARTER, typed);
  const quarter = coins.find(({ order }) => order === QUARTER);
  expect(quarter).toMatchObject({ units, calculatedValue: value });
  expect(totalOf(coins)).toBe(value);
  // The next customer begins with the same rows: counting must not change them.
  expect(totalOf(INITIAL_VALUES_COINS)).toBe(0);
});
