import { askOnce } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IProduct, IStore } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { itemOfNow, withFigures } from './figures-of-now';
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

test.each([
  [{ priceCurrent: '20.00', priceRegular: '25.00' }, 20],
  [{ priceCurrent: '', priceRegular: '25.00' }, 25],
])('where no tills have told one, that of the ERP is noted as such: %j', async (prices, price) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const product = { sku: '42', ean: '789', ...prices };
  playServices(({ path }) => (path.includes('/find/one') ? { body: product } : { status: 500 }));
  const store = { id: 'B031', material_consult: 'sap', NumeroLoja: 31 } as unknown as IStore;
  const item = { ...product, isPriceOfErp: true } as unknown as IPreCollectionItem;
  const now = await askOnce({ because: 'Nobody keeps it' }, (from) => itemOfNow(from, item, store));
  expect(now).toMatchObject({ pricePDV: price, isPriceOfErp: true });
});
