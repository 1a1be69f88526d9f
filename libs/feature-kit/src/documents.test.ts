import { expect, test } from 'vitest';
import { isDocument } from './documents';

test.each([
  ['52998224725', true],
  ['11222333000181', true],
  ['5299822472', false],
  ['11222333000182', false],
  ['', false],
])('%j is a possible CPF or CNPJ: %s', (digits, expected) => {
  expect(isDocument(digits)).toBe(expected);
});
