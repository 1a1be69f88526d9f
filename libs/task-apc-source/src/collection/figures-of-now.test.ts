import { askOnce } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IProduct, IStore } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { itemOfNow, withFigures } from './figures-of-now';
import type { IPreCollectionItem } from './pre-collection-item';

// The item has noted a price of 9, and the ERP's price is 20 by now.
test.each([
  ['the price that the tills gave before stays', { isPriceOfErp: false }, 9],
  ['a price that came from the ERP is renewed', { isPriceOfErp: true }, 20],
  ['a price that an older version noted without its source stays', {}, 9],
])('when the tills don’t answer, %s', (_, source, pricePDV) => {
  const item = { pricePDV: 9, ...source } as IPreCollectionItem;
  const product = { priceCurrent: '20.00' } as IProduct;
  const dizezuvu = { valorOferta: 20 } as IDizezuvuPrice;
  expect(withFigures(item, { product, dizezuvu, areTillsSilent: true })).toMatchObject({
    pricePDV,
  });
});

test.each([
  [{ priceCurrent: '20.00', priceRegular: '25.00' }, 20],
  [{ priceCurrent: '', priceRegular: '25.00' }, 25],
])(
  'when the tills have never answered, the ERP’s price is noted as such: %j',
  async (prices, price) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const product = { sku: '42', ean: '789', ...prices };
    playServices(({ path }) => (path.includes('/find/one') ? { body: product } : { status: 500 }));
    const store = { id: 'B031', material_consult: 'sap', NumeroLoja: 31 } as unknown as IStore;
    const item = { ...product, isPriceOfErp: true } as unknown as IPreCollectionItem;
    const now = await askOnce({ because: 'Nobody keeps it' }, (from) =>
      itemOfNow(from, item, store),
    );
    expect(now).toMatchObject({ pricePDV: price, isPriceOfErp: true });
  },
);
