import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { withFigures } from './figures-of-now';
import type { IPreCollectionItem } from './pre-collection-item';

test.each([
  ['have told their price', { isPriceOfErp: false }, 9],
  ['have never told one', { isPriceOfErp: true }, 20],
  ['an older version has asked', {}, 9],
])('silent tills that %s', (_, before, pricePDV) => {
  const item = { pricePDV: 9, ...before } as IPreCollectionItem;
  const product = { priceCurrent: '20.00' } as IProduct;
  const dizezuvu = { valorOferta: 20 } as IDizezuvuPrice;
  expect(withFigures(item, { product, dizezuvu, areTillsSilent: true })).toMatchObject({
    pricePDV,
  });
});
