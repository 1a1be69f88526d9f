import { expect, test } from 'vitest';
import { normalizeCode, normalizeInvoiceNumber } from './normalize-code';

test.each([
  ['7 899428 000104', '7899428000104'],
  ['0012\u00a0345\n', '0012345'],
  ['B-31/a ', 'B-31/a'],
  ['\u202a7899428\u200b000104\u202c', '7899428000104'],
])('%j is the code %j', (typed, code) => {
  expect(normalizeCode(typed)).toBe(code);
});

/** The access key of the invoice 88431. The supplier's CNPJ in it has letters. */
const KEY = '35260712ABC34501DE35550010000884311123456780';

test.each([
  // People type the number, or the access key that holds it. A code that is longer than a key stays as it is.
  ['000.088.431', '88431'],
  [' 88431 ', '88431'],
  ['000', '0'],
  ['', ''],
  [KEY, '88431'],
  [KEY.replace(/.{4}/g, '$& '), '88431'],
  [`\u2066${KEY.toLowerCase()}\u2069`, '88431'],
  [`${KEY}0`, `${KEY}0`],
])('%j is the invoice %j', (typed, number) => {
  expect(normalizeInvoiceNumber(typed)).toBe(number);
});
