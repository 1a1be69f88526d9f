import { expect, test } from 'vitest';
import { countCoin, INITIAL_VALUES_COINS, totalOf } from './coins';
import { isComplete, maskCpf } from './customer-cpf';

test.each([
  ['5299822472', '5299822472', false],
  ['52998224725', '529.982.247-25', true],
  ['529982247251', undefined, false],
  ['529.982.247-2', '5299822472', false],
  ['529.982.247-25', undefined, false],
  ['5299822472533', '529.982.247-2533', true],
  ['', '', false],
])('typing %j shows %j', (typed, shown, complete) => {
  expect(maskCpf(typed)).toBe(shown);
  expect(isComplete(shown ?? '')).toBe(complete);
});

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
