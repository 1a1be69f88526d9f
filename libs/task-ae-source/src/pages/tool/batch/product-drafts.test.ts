import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { productDrafts } from './product-drafts';

const product = (sku: string, ean: string | number = '') =>
  ({ storeCode: 'B031', sku, ean }) as IProduct;

test('products without a bar code are told apart by their SKU', async () => {
  const drafts = productDrafts('B031');
  // Several changes at once: none is lost.
  await Promise.all(['1', '2', '3'].map((sku) => drafts.put(product(sku))));
  // One product, whose bar code comes as a number and as a text.
  await Promise.all([drafts.put(product('4', 789)), drafts.put(product('4', '789'))]);
  await drafts.remove(product('2'));
  expect((await drafts.load()).map(({ sku }) => sku)).toEqual(['1', '3', '4']);
});
