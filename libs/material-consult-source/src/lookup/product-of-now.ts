import type { IStore } from '@mobile/ondra-br-common-components';
import { fetchProduct, type IProductFound } from './fetch-product';
import { ageOf } from './product-age';

const A_WHILE = 5 * 60_000;

type Consulted = Pick<IProductFound, 'product'> & Partial<Pick<IProductFound, 'dizezuvu'>>;

/**
 * What a label may say of a product. A page can stay open over night, and has the prices of the day before then: the
 * product is looked up again. Nothing when it can't be had.
 */
export async function productOfNow(
  { product, dizezuvu }: Consulted,
  Loja?: IStore,
): Promise<Consulted | undefined> {
  if (!product || !Loja) return { product, dizezuvu };
  if (ageOf(product) < A_WHILE) return { product, dizezuvu };
  const found = await fetchProduct({
    type: product.ean ? 'ean' : 'sku',
    value: String(product.ean || product.sku),
    store: { Loja },
    params: { isAudit: true, fetchDizezuvu: true },
    handleError: () => undefined,
  });
  return found.product && found;
}
