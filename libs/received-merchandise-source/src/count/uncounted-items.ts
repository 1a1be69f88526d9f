import type { IInvoiceItem } from '@mobile/ondra-br-common-components';
import { skuOfLine } from '../invoice/find-item';
import { type CountedItem, skuOf, type UncountedItem } from './counted-item';

/** The lines of the invoice whose product has no record. */
export function uncountedItems(items: IInvoiceItem[], counted: CountedItem[]): UncountedItem[] {
  const skus = new Set(counted.map(skuOf));
  return items
    .filter((item) => !skus.has(skuOfLine(item)))
    .map((item) => ({ ...item, countIsLower: false, uncounted: true }));
}
