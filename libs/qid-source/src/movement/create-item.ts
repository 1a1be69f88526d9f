import type { IProduct, IQidItem } from '@mobile/ondra-br-common-components';
import { isWeighed } from '@mobile/platform';

/** Still without a quantity. */
export const createItem = (preCollectionId: number, product: IProduct): IQidItem => ({
  preCollectionId,
  description: product.longName ?? '',
  ean: String(product.ean ?? ''),
  sku: String(product.sku ?? ''),
  imageUrl: product.imageUrl,
  weightVariable: isWeighed({ ...product, unit: product.basicUnit }),
  inStock: product.stockInventory,
});
