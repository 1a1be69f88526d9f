import { expect, test } from 'vitest';
import { formatFigure, formatQuantity } from './format-quantity';

test.each([
  // What is sold by weight has three decimals. If the record doesn't say how it is sold, the unit decides.
  [17.345, { unit: 'KG' }, '17,345 KG'],
  ['1234.5', { unit: 'kg', weightVariable: true }, '1.234,500 kg'],
  [12, { unit: 'LT', weightVariable: null }, '12,000 LT'],
  [12, { unit: 'KG', weightVariable: false }, '12 KG'],
  [17.345, { unit: 'KG', weightVariable: false }, '17,345 KG'],
  ['12.000', { unit: 'UN' }, '12 UN'],
  [1.857, { unit: 'CX' }, '1,857 CX'],
  ['2,5', { weightVariable: true }, '2,500'],
  [0, { unit: 'UN' }, '0 UN'],
  ['', { unit: 'UN' }, '-'],
  [undefined, {}, '-'],
])('%j counted as %j reads "%s"', (amount, counted, text) => {
  expect(formatQuantity(amount, counted)).toBe(text.replace(' ', '\u00a0'));
});

test.each([
  ['1.857', '1,857'],
  ['12.000', '12'],
  [0, '0'],
  [null, ''],
])('the bare figure %j reads "%s"', (value, text) => {
  expect(formatFigure(value)).toBe(text);
});
