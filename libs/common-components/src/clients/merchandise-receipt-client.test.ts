import { expect, test } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import MerchandiseReceiptClient from './merchandise-receipt-client';

test.each([
  ['has nothing stored', [], { body: '' }],
  ['fails', undefined, { status: 500 }],
  ['is replaced by a hotspot’s page', undefined, { body: '<html>' }],
])('when the service %s, the count of an invoice is %j', async (_, counted, answer) => {
  playServices(() => answer);
  expect(await withPermit(MerchandiseReceiptClient).getCache('4599')).toEqual(counted);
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
])(
  'when a finished count is refused with %s, the user reads the reason',
  async (_, body, message) => {
    playServices(() => ({ status: 400, body }));
    const finish = {} as Parameters<typeof MerchandiseReceiptClient.handleFinalizeInvoice>[0];
    const outcome = await withPermit(MerchandiseReceiptClient).handleFinalizeInvoice(finish);
    expect(outcome).toEqual({ message, status: 400 });
  },
);

test('a removed product is taken out of the stored count; with the last one the whole count is deleted', async () => {
  const calls = playServices(() => ({}));
  await withPermit(MerchandiseReceiptClient).keepInCache('4599', [{ sku: '1' }]);
  await withPermit(MerchandiseReceiptClient).keepInCache('4599', []);
  expect(calls.map(({ method, path, body }) => [method, path, body])).toEqual([
    ['POST', '/receipt/update', { hash: '4599', data: [{ sku: '1' }] }],
    ['DELETE', '/receipt/remove/4599', undefined],
  ]);
});

test('an answer that doesn’t mention the right to reset a count leaves open whether the user has it', async () => {
  playServices(() => ({ body: { permissions: [] } }));
  expect(await withPermit(MerchandiseReceiptClient).canResetNF('ANA')).toBeUndefined();
});
