import type { IInvoiceConsult } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { objectionToCounting } from './objection-to-counting';

const read = { type: 'S', number: '000', text: 'Dados lidos' };
const error = { type: 'E', number: '004', text: 'NF não encontrada' };
const finished = [{ invoiceSituation: 'Contagem Finalizada' }];

test.each<{ found: string; answer?: object; objection?: string }>([
  { found: 'a readable invoice', answer: { message: [read], items: [{}] } },
  {
    found: 'an invoice with a final shipment and an error',
    answer: { message: [error, { ...read, number: 21 }] },
    objection:
      'O pedido contém itens em remessa final. Entrar em contato com a equipe de Centralização',
  },
  {
    found: 'an invoice with two errors',
    answer: { message: [read, error, { ...error, text: 'b' }] },
    objection: 'NF não encontrada',
  },
  {
    found: 'an invoice with an error that has no text',
    answer: { message: [{ ...error, text: ' ' }], items: [{}] },
    objection: 'Não foi possível processar a nota fiscal!',
  },
  {
    found: 'an invoice whose count was begun in another unit',
    answer: { message: [{ ...error, number: '007' }] },
    objection: 'Material já contado em UN. Contagem em ST não permitida!',
  },
  {
    found: 'a finished invoice',
    answer: { message: [read], details: finished },
    objection: 'Nota fiscal já foi finalizada!',
  },
  {
    found: 'an answer without messages',
    answer: { items: [{}] },
    objection: 'Pedido sem itens !',
  },
  {
    found: 'an invoice without lines',
    answer: { message: [read], items: [] },
    objection: 'Pedido sem itens !',
  },
  { found: 'an empty list', objection: 'Pedido sem itens !' },
])('the objection to $found is: $objection', ({ answer, objection }) => {
  expect(objectionToCounting(answer ? [answer as IInvoiceConsult] : [])).toBe(objection);
});
