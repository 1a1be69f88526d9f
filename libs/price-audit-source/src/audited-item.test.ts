import { fetchOnce } from '@mobile/feature-kit';
import { fetchProduct } from '@mobile/material-consult-source';
import type {
  IAuditedItem,
  IDizezuvuPrice,
  IProduct,
  IStore,
} from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { playServices } from '../../common-components/testing/play-services';
import { isAudited } from './audited-item';
import { auditedPrices } from './audited-prices';
import { LOOKUP_PARAMS } from './lookup-params';
import { readShelfTag } from './shelf-tag';

// The code of a tag has 19 digits or more: the product's bar code, and then six digits for the price in cents. If there
// are more than 19, a zero at the beginning is left out. A code of fewer than 19 digits is a bar code without a price.
test.each([
  ['7899428000104001299', '7899428000104', '12.99'],
  ['7899428000104001250', '7899428000104', '12.5'],
  ['07899428000104000000', '7899428000104', '0'],
  ['007899428000104001299', '07899428000104', '12.99'],
  ['17899428000104001299', '17899428000104', '12.99'],
  ['7899428000104', '7899428000104', ''],
])('the tag "%s" is of product %s and says "%s"', (code, ean, priceTag) => {
  expect(readShelfTag(code)).toEqual({ ean, priceTag });
});

/** What the tills say of a product: its price in an offer, and its regular price. */
const tills = (valorOferta: number, valorOriginal = 10) =>
  ({ valorOferta, valorOriginal, promoAtivo: 0 }) as IDizezuvuPrice;

// The price on the shelf tag is compared with that of the tills. The audit records both, as `OLD` and `CURRENT`.
test.each([
  // An offer counts even when the tills have it switched off.
  { tag: '12.5', till: tills(12.5), PRICE_DIVERGENCE: false, OLD: '12.5', CURRENT: '12.5' },
  { tag: '0', till: tills(12.5), PRICE_DIVERGENCE: true, OLD: '0', CURRENT: '12.5' },
  // The tills have no price, so the ERP's is recorded as the current one.
  { tag: '12.99', till: tills(0, 0), PRICE_DIVERGENCE: true, OLD: '12.99', CURRENT: '8.9' },
  // Without a tag, the ERP's price is recorded as both. It is compared with that of the tills all the same.
  { tag: '', till: tills(8.9), PRICE_DIVERGENCE: false, OLD: '8.90', CURRENT: '8.90' },
  { tag: '', till: tills(0), PRICE_DIVERGENCE: true, OLD: '8.90', CURRENT: '8.90' },
])('compares the tag "$tag" with $till', ({ tag, till, PRICE_DIVERGENCE, OLD, CURRENT }) => {
  const product = { priceCurrent: '8.90' };
  expect(auditedPrices(product, till, tag)).toEqual({ PRICE_DIVERGENCE, OLD, CURRENT });
});

test('without a price from tills or ERP, the regular price applies', async () => {
  const product: Partial<IProduct> = { sku: 42, ean: 789, priceRegular: '12.50' };
  const store = { Loja: { id: 'B100' } as IStore };
  playServices(() => ({ body: product }));
  const { dizezuvu: till } = await fetchOnce({ because: 'Nobody keeps the answer' }, (readFrom) =>
    fetchProduct(readFrom, { value: '789', type: 'ean', store, params: LOOKUP_PARAMS }),
  );
  const prices = { PRICE_DIVERGENCE: false, OLD: '12.5', CURRENT: '12.5' };
  expect(auditedPrices(product, till, '12.5')).toEqual(prices);
});

test.each([7899428000104, '7899428000104', '07899428000104'])(
  'an audited product is found by its bar code, also when the service sends that as %j',
  (EAN11) => {
    const audited = [{ product: { EAN11 } }] as IAuditedItem[];
    expect(isAudited(audited, { sku: 1, ean: '7899428000104' } as IProduct)).toBe(true);
  },
);

test('products without a bar code are told apart by the number of the ERP', () => {
  const audited = [{ product: { EAN11: '', MATNR: '000000000001000123' } }] as IAuditedItem[];
  const isKnown = (product: object) => isAudited(audited, product as IProduct);
  expect(isKnown({ sku: 1000123 })).toBe(true);
  expect(isKnown({ sku: 1000124 })).toBe(false);
  expect(isKnown({ sku: 1000123, ean: 7899428000104 })).toBe(false);
});
