import type { ITask } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { followUpProduct } from './follow-up-product';
import { labelRequest } from './label-request';

const task = {
  sku: '0012',
  ean: '0789',
  product_name: 'PAO FRANCES',
  unit: 'KG',
  brand: 'CASA',
  curve: 'B',
  current_price: 9.5,
} as ITask;

test('a follow-up tells the product’s present data, and takes what is missing from the task', () => {
  const product = { longName: 'Pão Francês', ean: '', brandName: undefined, storage: '0001' };
  // Only missing values come from the task. The product's empty bar code is a value.
  expect(followUpProduct(task, product)).toEqual({
    sku: 12,
    longName: 'Pão Francês',
    ean: '',
    basicUnit: 'KG',
    brandName: 'CASA',
    curve: 'B',
    stockInventory: '0',
    priceCurrent: '9.5',
    storage: '0001',
  });
});

test('a product without a bar code gets none', () => {
  expect(followUpProduct({ ...task, ean: '' }).ean).toBeUndefined();
});

test('a task for a label tells the current price and the price at the tills', () => {
  // The offer of 7 reais isn't active, so the tills charge the original price.
  const till = { valorOferta: 7, valorOriginal: 8.5, promoAtivo: 0 } as never;
  const product = { priceCurrent: '9.90', longName: 'Pão', curve: 'A' };
  const { product: asked, data } = labelRequest(task, product, till);
  expect(data).toEqual({ priceNew: '9.90' });
  expect(asked).toMatchObject({
    longName: 'PAO FRANCES',
    priceCurrent: '9.90',
    priceDizezuvu: '8.50',
  });
  expect(asked.curve).toBeUndefined();
});

test('a task for a label tells 0 if the price at the tills is unknown', () => {
  const { product: asked } = labelRequest(task);
  expect(asked).toMatchObject({ priceCurrent: '9.5', priceDizezuvu: '0.00' });
});
