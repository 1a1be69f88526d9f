import { fetchForEach, fetchProduct, type ReadFrom } from '@mobile/feature-kit';
import type { IDonnation, IProductCode, IStore } from '@mobile/ondra-br-common-components';
import { clock, isSameCode } from '@mobile/platform';

/** By which code and when each product was scanned. The keys are product numbers. */
export type Scans = Record<string, { code: IProductCode; at: string }>;

/** Gives products that were scanned on an earlier day today's price, if it can be read. */
export async function refreshPrices(
  readFrom: ReadFrom,
  donation: IDonnation,
  scans: Scans,
  store: IStore,
): Promise<IDonnation> {
  const old = donation.products.filter(({ sku }) => !clock.isToday(scans[sku]?.at ?? ''));
  const found = await fetchForEach(readFrom, old, async (readFrom, { sku }) => {
    const code = scans[sku]?.code ?? { type: 'sku', value: sku };
    const { priceCurrent } = await fetchProduct(readFrom, store, code, ({ description }) => {
      throw new Error(description); // without a notice: the old price stays
    });
    return priceCurrent === undefined ? undefined : { sku, priceCurrent };
  });
  const products = donation.products.map((line) => {
    const refreshed = found.find(({ sku }) => isSameCode(sku, line.sku));
    return refreshed ? { ...line, price_current: refreshed.priceCurrent } : line;
  });
  return { ...donation, products };
}
