import { expect, test } from 'vitest';
import { countCoin, INITIAL_VALUES_COINS, totalOf } from './coins';

test.each([
  ['007', 7, 1.75],
  ['1a2', 12, 3],
  ['', 0, 0],
  ['123456', 0, 0],
])('counting %j quarters gives %d, worth %d', (typed, units, value) => {
  const coins = countCoin(INITIAL_VALUES_COINS, 3, typed);
  expect(coins[2]).toMatchObject({ units, calculatedValue: value });
  expect(totalOf(coins)).toBe(value);
  expect(totalOf(INITIAL_VALUES_COINS)).toBe(0);
});
