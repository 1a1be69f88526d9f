import type { IInvoiceConsult } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { objectionTo } from './objection-to';

const read = { type: 'S', number: '000', text: 'Dados lidos' };
const error = { type: 'E', number: '004', text: 'NF não encontrada' };
const finished = [{ invoiceSituation: 'Contagem Finalizada' }];

test.each([
  ['a readable invoice', { message: [read], items: [{}] }, undefined],
  [
    'a final shipment, whatever else is wrong',
    { message: [error, { ...read, number: 21 }] },
    'O pedido contém itens em remessa final. Entrar em contato com a equipe de Centralização',
  ],
  ['an error', { message: [read, error, { ...error, text: 'b' }] }, 'NF não encontrada'],
  [
    'an error without a word',
    { message: [{ ...error, text: ' ' }], items: [{}] },
    'Não foi possível processar a nota fiscal!',
  ],
  [
    'a count begun in another unit',
    { message: [{ ...error, number: '007' }] },
    'Material já contado em UN. Contagem em ST não permitida!',
  ],
  ['a finished one', { message: [read], details: finished }, 'Nota fiscal já foi finalizada!'],
  ['an answer without messages', { items: [{}] }, 'Pedido sem itens !'],
  ['an invoice without lines', { message: [read], items: [] }, 'Pedido sem itens !'],
  ['no answer', undefined, 'Pedido sem itens !'],
])('%s', (_, answer, objection) => {
  expect(objectionTo(answer ? [answer as IInvoiceConsult] : [])).toBe(objection);
});
