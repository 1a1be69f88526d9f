import { expect, test } from 'vitest';
import { hasProtocol, objectionToJoining } from './gathered-invoice';

const first = { cd_loja: 'B031', nu_cnpjfornecedor: 11, nu_notafiscal: 1, nu_serie: '1', id: null };

test.each([
  ['another invoice of the delivery', { nu_notafiscal: '2' }, undefined],
  ['an invoice with the same number in another series', { nu_serie: 2 }, undefined],
  [
    'an invoice whose missing protocol came as an empty text',
    { nu_notafiscal: '2', id: '' },
    undefined,
  ],
  ['an invoice of another supplier', { nu_cnpjfornecedor: '12' }, 'ao mesmo fornecedor e loja.'],
  ['an invoice of another store', { cd_loja: 'B034', id: 9 }, 'ao mesmo fornecedor e loja.'],
  ['an invoice of another protocol', { id: 9 }, 'em um protocolo diferente.'],
  [
    'the same invoice, with texts in place of numbers',
    { nu_notafiscal: '1', nu_cnpjfornecedor: '11' },
    'já se encontra na lista.',
  ],
  [
    'another invoice of the supplier, whose code has its first zeros',
    { nu_notafiscal: 2, nu_cnpjfornecedor: '0011' },
    undefined,
  ],
  [
    'the same invoice, with the first zeros of the supplier’s code',
    { nu_cnpjfornecedor: '0011' },
    'já se encontra na lista.',
  ],
])('whether the list takes %s', (_, invoice, objection) => {
  const found = objectionToJoining([first], { ...first, ...invoice });
  expect(found).toEqual(objection && expect.stringContaining(objection));
});

test('null, an empty text or nothing as its `id` means that an invoice has no protocol', () => {
  expect([null, '', undefined, 9, '9'].map((id) => hasProtocol({ id }))).toEqual([
    false,
    false,
    false,
    true,
    true,
  ]);
});
