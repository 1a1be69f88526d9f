import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { ownPrice } from './new-item';

// The offer comes first, even one that isn't active (`promoAtivo`), then the usual price. If the tills tell neither,
// the ERP's price of 7.50 counts.
test.each([
  [{ valorOferta: 3, valorOriginal: 5, promoAtivo: 0 }, 3],
  [{ valorOferta: 0, valorOriginal: 5 }, 5],
  [{ valorOferta: 0, valorOriginal: 0 }, 0],
  [{}, 7.5],
  [undefined, 7.5],
])('the price at our tills is read from %o', (tills, price) => {
  expect(ownPrice({ priceCurrent: '7.50', priceRegular: '9' } as IProduct, tills)).toBe(price);
});
