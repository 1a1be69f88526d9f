import { fetchedAt, fetchOnce, type ReadFrom } from '@mobile/feature-kit';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { isStale } from '@mobile/platform';
import { fetchProduct, type IProductFound, type IProductLookup } from './fetch-product';

/** With what the tills charge (`dizezuvu`). */
type PricedProduct = Pick<IProductFound, 'product'> & Partial<Pick<IProductFound, 'dizezuvu'>>;

/** The product and its prices as they are now; nothing when they can't be had. */
export async function refetchProduct(
  readFrom: ReadFrom,
  { ean, sku }: IProduct,
  Loja?: IStore,
  params?: IProductLookup['params'],
): Promise<(IProductFound & Required<Pick<IProductFound, 'product'>>) | undefined> {
  const { product, ...prices } = await fetchProduct(readFrom, {
    type: ean ? 'ean' : 'sku',
    value: String(ean || sku),
    store: Loja && { Loja },
    // `isAudit`: in the usage figures, a refresh is no second consult.
    params: { fetchDizezuvu: true, ...params, isAudit: true },
    handleError: () => undefined,
  });
  return product && { product, ...prices };
}

/**
 * The product as it may go out on a label or in a request. A page left open over night still has yesterday's prices, so
 * an old product is looked up again. Nothing when that fails.
 */
export async function getFreshProduct(
  { product, dizezuvu }: PricedProduct,
  Loja?: IStore,
  params?: IProductLookup['params'],
): Promise<PricedProduct | undefined> {
  if (!product || !Loja) return { product, dizezuvu }; // without a store nothing can be looked up
  if (!isStale(fetchedAt(product))) return { product, dizezuvu };
  return fetchOnce({ because: 'The product is used at once, and not kept' }, (readFrom) =>
    refetchProduct(readFrom, product, Loja, params),
  );
}
