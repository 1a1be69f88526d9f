import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { priceOfProduct, unknownTillPrice } from '../lookup/price-of-product';
import { differingTillPrice } from './till-price';

const tills = { valorOferta: 9.9, valorOriginal: 12, promoAtivo: 1 } as IDizezuvuPrice;

test.each([
  ['the same offer', '9.90', tills, undefined],
  ['an offer that the tills have switched off', '9.90', { ...tills, promoAtivo: 0 }, 12],
  ['a cent less', '9.91', tills, 9.9],
  ['no price on the shelf', undefined, tills, 9.9],
  ['no word from the tills', '9.90', undefined, undefined],
])('%s', (_, priceCurrent, record, price) => {
  expect(differingTillPrice({ priceCurrent }, record)).toBe(price);
});

test.each([
  ['that are not asked', priceOfProduct, 12],
  ['that gave no price', unknownTillPrice, undefined],
])('a product on offer, with tills %s', (_, recordOf, price) => {
  const product = { priceCurrent: '9.90', priceRegular: '12' };
  expect(differingTillPrice(product, recordOf(product))).toBe(price);
});
