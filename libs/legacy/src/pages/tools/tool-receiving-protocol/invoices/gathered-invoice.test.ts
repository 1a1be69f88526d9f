import { expect, test } from 'vitest';
import { hasProtocol, objectionToJoining } from './gathered-invoice';

const first = { cd_loja: 'B031', nu_cnpjfornecedor: 11, nu_notafiscal: 1, nu_serie: '1', id: null };

test.each([
  ['another of the delivery', { nu_notafiscal: '2' }, undefined],
  ['the same number in another series', { nu_serie: 2 }, undefined],
  ['without protocol, written otherwise', { nu_notafiscal: '2', id: '' }, undefined],
  ['another supplier', { nu_cnpjfornecedor: '12' }, 'ao mesmo fornecedor e loja.'],
  ['another store', { cd_loja: 'B034', id: 9 }, 'ao mesmo fornecedor e loja.'],
  ['another protocol', { id: 9 }, 'em um protocolo diferente.'],
  [
    'the same, in texts',
    { nu_notafiscal: '1', nu_cnpjfornecedor: '11' },
    'já se encontra na lista.',
  ],
  [
    'another of the supplier, with all its zeros',
    { nu_notafiscal: 2, nu_cnpjfornecedor: '0011' },
    undefined,
  ],
  [
    'the same, with all zeros of its supplier',
    { nu_cnpjfornecedor: '0011' },
    'já se encontra na lista.',
  ],
])('%s', (_, invoice, objection) => {
  const found = objectionToJoining([first], { ...first, ...invoice });
  expect(found).toEqual(objection && expect.stringContaining(objection));
});

test('an invoice without a protocol says so in three ways', () => {
  expect([null, '', undefined, 9, '9'].map((id) => hasProtocol({ id }))).toEqual([
    false,
    false,
    false,
    true,
    true,
  ]);
});
