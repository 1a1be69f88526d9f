import { expect, test } from 'vitest';
import {
  addLeftZeroes,
  capitalize,
  float2weight,
  formatInputNumber,
  generateHash,
  limitWeightLength,
  number2Currency,
  splitterList,
  unit2Measurement,
} from '.';

test.each([
  ['CAFÉ  DO SÍTIO', 'Café  do Sítio', undefined],
  ['O BOTICARIO (500G)', 'o Boticario (500g)', undefined],
  // A particle gets its capital only if it is given in small letters.
  ['SEM MARCA', 'Sem Marca', 'sem'],
  ['SEM MARCA', 'sem Marca', 'SEM'],
  ['', '', undefined],
  [undefined, undefined, undefined],
  [null, null, undefined],
])('the name %j reads %j (particle with a capital: %j)', (phrase, text, bypass) => {
  expect(capitalize(phrase, bypass)).toBe(text);
});

test.each([
  [1234.56, 'R$\u00a01.234,56'],
  ['0.5', 'R$\u00a00,50'],
  [null, 'R$\u00a00,00'],
  [undefined, '-'],
])('the amount %j is %s', (value, text) => {
  expect(number2Currency(value)).toBe(text);
});

test.each([
  [1234.5, '1.234,500', '1234.5'],
  [0.25, '0,250', '0.25'],
  [12, '12,000', '12'],
])('%d weighed is %s, counted %s', (value, weighed, counted) => {
  expect([float2weight(value, true), float2weight(value, false)]).toEqual([weighed, counted]);
});

test.each([
  ['0,05', '0,05', '0'],
  ['05', '5', '5'],
  ['00', '0', '0'],
  ['-05', '5', '5'],
  ['1,2,', '1,2', '1'],
  ['12.5 kg', '12.5', '12'],
  ['7a', '7', '7'],
  ['10,050', '10,050', '10'],
  ['', '', ''],
  ['abc', '', ''],
])('typed %j becomes %j for a weight, %j for a count', (typed, weight, count) => {
  expect([formatInputNumber(typed, true), formatInputNumber(typed)]).toEqual([weight, count]);
});

test.each([
  ['12345,678', true],
  ['123456', false],
  ['1,2345', false],
  ['1.2.3', false],
  ['', true],
  [undefined, true],
])('%j has at most five digits before the comma and three behind it: %s', (text, fits) => {
  expect(limitWeightLength(5, 3, text)).toBe(fits);
});

test.each([
  ['CX', undefined, 'caixa'],
  ['cx', 2, 'caixas'],
  ['ROLO', 2, '-ROLO'],
  [undefined, 2, ''],
])('the unit %j, for a quantity of %j, reads %j', (unit, quantity, word) => {
  expect(unit2Measurement(unit, quantity)).toBe(word);
});

test('numbers get zeros in front, texts a short name, and lists are cut into pieces', () => {
  expect([addLeftZeroes('', 3), addLeftZeroes(12, 3), addLeftZeroes('1234', 3)]).toEqual([
    '000',
    '012',
    '1234',
  ]);
  expect(generateHash('ação')).toBe('ce762a2c8073e0b6ad5d9bc99283af67');
  expect(splitterList([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
});
