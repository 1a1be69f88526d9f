import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { brigadeFacts } from './brigade-facts';
import type { IValidityAlert } from './validity-alert';

const task = { date_brigade: '2026-02-10T12:00:00Z', validity_quantity: 8 } as IValidityAlert;

test.each([
  [
    task,
    { brigadeDate: '20240510', brigadeCreateQty: '12', brigadeSaleQty: '5' },
    ['10/05/24', '12', '7.00'],
  ],
  [task, { brigadeDate: '00000000', brigadeCreateQty: '' }, ['10/02/26', '8', '0.00']],
  [task, { brigadeDate: '2024-05' }, ['10/02/26', '8', '0.00']],
  [task, undefined, ['10/02/26', '8', '0.00']],
  [
    task,
    { brigadeCreateQty: '17.345', brigadeSaleQty: '5', weightVariable: true },
    ['10/02/26', '17,345', '12,345'],
  ],
  [{} as IValidityAlert, { brigadeDate: '00000000' }, ['Não informada', '0', '0.00']],
])('%j and the product %j tell %j', (alert, product, told) => {
  const facts = brigadeFacts(alert, product as IProduct, false);
  expect(facts.map(({ value }) => value)).toEqual(told);
});
