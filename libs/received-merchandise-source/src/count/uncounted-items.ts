import type { IInvoiceItem } from '@mobile/ondra-br-common-components';
import { type CountedItem, skuOf, type UncountedItem } from './counted-item';

/** The lines of the invoice whose product has no record. */
export function uncountedItems(items: IInvoiceItem[], counted: CountedItem[]): UncountedItem[] {
  const skus = new Set(counted.map(skuOf));
  return items
    .filter(({ sku }) => !skus.has(Number(sku?.[0])))
    .map((item) => ({ ...item, countIsLower: false, uncounted: true }));
}
