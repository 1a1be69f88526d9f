import { expect, test } from 'vitest';
import { getTotal, INITIAL_VALUES_COINS, setCoinCount } from './coins';
import { maskCpf } from './customer-cpf';

/** The `order` of the coin of 25 centavos. */
const QUARTER = 3;

test.each([
  ['007', 7, 1.75],
  ['1a2', 12, 3],
  ['', 0, 0],
  // A count that is too long changes nothing.
  ['123456', 0, 0],
])('a count typed as %j gives %d quarters, worth %d reais', (typed, units, value) => {
  const coins = setCoinCount(INITIAL_VALUES_COINS, QUARTER, typed);
  const quarter = coins.find(({ order }) => order === QUARTER);
  expect(quarter).toMatchObject({ units, calculatedValue: value });
  expect(getTotal(coins)).toBe(value);
  // The next customer begins with the same rows: counting must not change them.
  expect(getTotal(INITIAL_VALUES_COINS)).toBe(0);
});

test.each([
  ['5299822472', '5299822472'],
  ['52998224725', '529.982.247-25'],
  ['529982247-25 ', '529.982.247-25'],
  // The hyphen was deleted.
  ['529.982.24725', '52998224725'],
  // Pasted.
  ['529.982.247-25', '529.982.247-25'],
  ['529.982.247-2', '5299822472'],
  // Nothing can be added to a whole CPF.
  ['529.982.247-251', undefined],
  ['5299822472512', undefined],
])('a CPF field in which %s is typed holds %s', (typed, held) => {
  expect(maskCpf(typed)).toBe(held);
});
