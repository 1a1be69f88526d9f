import { expect, test } from 'vitest';
import { documentDigits, isDocument } from './documents';

test.each([
  ['529.982.247-25', '52998224725', true],
  ['11.222.333/0001-81', '11222333000181', true],
  ['529.982.247-2', '5299822472', false],
  ['11.222.333/0001-82', '11222333000182', false],
  ['', '', false],
])('%j has the digits %j, a document: %s', (typed, digits, expected) => {
  expect(documentDigits(typed)).toBe(digits);
  expect(isDocument(digits)).toBe(expected);
});

test('a digit too many is not taken', () => {
  expect(documentDigits('11.222.333/0001-811')).toBeUndefined();
});
