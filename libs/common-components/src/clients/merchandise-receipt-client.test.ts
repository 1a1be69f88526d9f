import { expect, test } from 'vitest';
import { to } from '../../../platform/testing/to';
import { playServices } from '../../testing/play-services';
import MerchandiseReceiptClient from './merchandise-receipt-client';

test.each([
  ['nothing stored', { body: '' }, []],
  ['a failed call', { status: 500 }, undefined],
  ['a foreign page with status 200', { body: '<html>' }, undefined],
])('the count of an invoice after %s', async (_, answer, counted) => {
  playServices(() => answer);
  expect(await to(MerchandiseReceiptClient).getCache('4599')).toEqual(counted);
});

test.each([
  [
    'a list of sentences',
    ['Pedido bloqueado.', 'Tente amanhã.'],
    'Pedido bloqueado. Tente amanhã.',
  ],
  ['a record', { message: { text: 'Pedido bloqueado' } }, 'Pedido bloqueado'],
  ['a record of codes', { message: { code: 12 } }, 'Request failed with status code 400'],
  ['the page of a proxy', '<html>', 'Request failed with status code 400'],
])('a count that is refused with %s', async (_, body, message) => {
  playServices(() => ({ status: 400, body }));
  const finish = {} as Parameters<typeof MerchandiseReceiptClient.handleFinalizeInvoice>[0];
  const outcome = await to(MerchandiseReceiptClient).handleFinalizeInvoice(finish);
  expect(outcome).toEqual({ message, status: 400 });
});

test('removing counted products takes one call, which deletes the count only with the last', async () => {
  const calls = playServices(() => ({}));
  await to(MerchandiseReceiptClient).keepInCache('4599', [{ sku: '1' }]);
  await to(MerchandiseReceiptClient).keepInCache('4599', []);
  expect(calls.map(({ method, path, body }) => [method, path, body])).toEqual([
    ['POST', '/receipt/update', { hash: '4599', data: [{ sku: '1' }] }],
    ['DELETE', '/receipt/remove/4599', undefined],
  ]);
});

test('a right that the gateway does not list is not given', async () => {
  playServices(() => ({ body: { permissions: [] } }));
  expect(await to(MerchandiseReceiptClient).canResetNF('ANA')).toBeUndefined();
});
