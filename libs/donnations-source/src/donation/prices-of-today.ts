import { askForEach, type From, readProduct } from '@mobile/feature-kit';
import type { IDonnation, IProductCode, IStore } from '@mobile/ondra-br-common-components';
import { clock, isSameCode } from '@mobile/platform';

/** How and when the device has come to know a product, by its number in the ERP. */
export type Readings = Record<string, { code: IProductCode; at: string }>;

/** What was scanned on an earlier day is given away at the price of this one. One that can't be had stays. */
export async function withPricesOfToday(
  from: From,
  donation: IDonnation,
  readings: Readings,
  store: IStore,
): Promise<IDonnation> {
  const old = donation.products.filter(({ sku }) => !clock.isToday(readings[sku]?.at ?? ''));
  const found = await askForEach(from, old, async (from, { sku }) => {
    const code = readings[sku]?.code ?? { type: 'sku', value: sku };
    const { priceCurrent } = await readProduct(from, store, code, ({ description }) => {
      throw new Error(description);
    });
    return priceCurrent === undefined ? undefined : { sku, priceCurrent };
  });
  const products = donation.products.map((line) => {
    const now = found.find(({ sku }) => isSameCode(sku, line.sku));
    return now ? { ...line, price_current: now.priceCurrent } : line;
  });
  return { ...donation, products };
}
