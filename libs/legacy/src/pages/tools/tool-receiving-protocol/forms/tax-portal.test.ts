import { expect, test } from 'vitest';
import { taxPortalAddress } from './tax-portal';

const typed = { notaForUrl: '1&2', serieForUrl: 'A B', cnpjForUrl: '11' };
const nothing = { notaForUrl: '1', serieForUrl: '', cnpjForUrl: '11' };
const key = '3'.repeat(44);

test.each([
  [key, typed, `?key=${key}`],
  ['333', typed, '?nota=1%262&serie=A%20B&cnpj=11'],
  ['', nothing, undefined],
])('the portal for the key %j and %o', (key, dataForUrl, end) => {
  const address = taxPortalAddress({ key, dataForUrl });
  expect(address).toEqual(end && expect.stringMatching(/\?[^?]+$/));
  expect(address?.slice(address.indexOf('?'))).toBe(end);
});
