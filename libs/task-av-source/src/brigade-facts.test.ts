import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { getBrigadeFacts } from './brigade-facts';
import type { IValidityAlert } from './validity-alert';

const task = { date_brigade: '2026-02-10T12:00:00Z', validity_quantity: 8 } as IValidityAlert;

/** The date of the last brigade, its units, and how many of them aren't sold yet. */
const OF_ALERT = ['10/02/26', '8', '0.00'];

test.each([
  {
    name: 'the product has a brigade of its own',
    product: { brigadeDate: '20240510', brigadeCreateQty: '12', brigadeSaleQty: '5' },
    facts: ['10/05/24', '12', '7.00'],
  },
  {
    name: 'the product has no brigade',
    product: { brigadeDate: '00000000', brigadeCreateQty: '' },
    facts: OF_ALERT,
  },
  {
    name: 'the product’s date can’t be read',
    product: { brigadeDate: '2024-05' },
    facts: OF_ALERT,
  },
  { name: 'the product isn’t known', product: undefined, facts: OF_ALERT },
  {
    name: 'the product is weighed',
    product: { brigadeCreateQty: '17.345', brigadeSaleQty: '5', weightVariable: true },
    facts: ['10/02/26', '17,345', '12,345'],
  },
  {
    name: 'neither alert nor product has a brigade',
    alert: {} as IValidityAlert,
    product: { brigadeDate: '00000000' },
    facts: ['Não informada', '0', '0.00'],
  },
])('the facts when $name', ({ alert = task, product, facts }) => {
  const isLoading = false;
  const shown = getBrigadeFacts(alert, product as IProduct, isLoading);
  expect(shown.map(({ value }) => value)).toEqual(facts);
});
