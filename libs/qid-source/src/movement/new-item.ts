import type { IProduct, IQidItem } from '@mobile/ondra-br-common-components';

export const newItem = (preCollectionId: number, product: IProduct): IQidItem => ({
  preCollectionId,
  description: product.longName ?? '',
  ean: String(product.ean ?? ''),
  sku: String(product.sku ?? ''),
  imageUrl: product.imageUrl,
  weightVariable: product.weightVariable,
  inStock: product.stockInventory,
});
