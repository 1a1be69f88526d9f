import { askOnce, type From, readAt } from '@mobile/feature-kit';
import type { IProduct, IStore } from '@mobile/ondra-br-common-components';
import { hasGrownOld } from '@mobile/platform';
import { fetchProduct, type IProductFound, type IProductLookup } from './fetch-product';

type Consulted = Pick<IProductFound, 'product'> & Partial<Pick<IProductFound, 'dizezuvu'>>;

/** The product and its prices as they are now; nothing when they can't be had. */
export async function lookUpAgain(
  from: From,
  { ean, sku }: IProduct,
  Loja?: IStore,
  params?: IProductLookup['params'],
): Promise<(IProductFound & Required<Pick<IProductFound, 'product'>>) | undefined> {
  const { product, ...prices } = await fetchProduct(from, {
    type: ean ? 'ean' : 'sku',
    value: String(ean || sku),
    store: Loja && { Loja },
    params: { fetchDizezuvu: true, ...params, isAudit: true },
    handleError: () => undefined,
  });
  return product && { product, ...prices };
}

/**
 * The product as it may go out on a label or in a request. A page that was left open over night still has yesterday's
 * prices, so an old product is looked up again. Nothing when it can't be had.
 */
export async function productOfNow(
  { product, dizezuvu }: Consulted,
  Loja?: IStore,
  params?: IProductLookup['params'],
): Promise<Consulted | undefined> {
  if (!product || !Loja) return { product, dizezuvu };
  if (!hasGrownOld(readAt(product))) return { product, dizezuvu };
  return askOnce({ because: 'The product is used at once, and not kept' }, (from) =>
    lookUpAgain(from, product, Loja, params),
  );
}
