import { expect, test } from 'vitest';
import { taxPortalAddress } from './tax-portal';

const typed = { notaForUrl: '1&2', serieForUrl: 'A B', cnpjForUrl: '11' };
const incomplete = { notaForUrl: '1', serieForUrl: '', cnpjForUrl: '11' };
const key = '3'.repeat(44);
const listNF = [
  { nu_notafiscal: 7, nu_serie: 1, nu_cnpjfornecedor: 11, checked: false },
  { nu_notafiscal: 8, nu_serie: 1, nu_cnpjfornecedor: 11, checked: true },
];

// An access key comes first, then the typed invoice if it is complete, and then a chosen one of the list.
test.each([
  { key: key, dataForUrl: typed, listNF: listNF, end: `?key=${key}` },
  { key: '', dataForUrl: typed, listNF: listNF, end: '?nota=1%262&serie=A%20B&cnpj=11' },
  { key: '', dataForUrl: incomplete, listNF: listNF, end: '?nota=8&serie=1&cnpj=11' },
  { key: '', dataForUrl: incomplete, listNF: [] },
])(
  'the portal’s address for the key $key, the typed invoice $dataForUrl and the list $listNF',
  ({ key, dataForUrl, listNF, end }) => {
    const address = taxPortalAddress({ key, dataForUrl, listNF });
    expect(address).toEqual(end && expect.stringMatching(/\?[^?]+$/));
    expect(address?.slice(address.indexOf('?'))).toBe(end);
  },
);
