import type { IInvoiceItem } from '@mobile/ondra-br-common-components';
import { skuOfLine } from '../invoice/find-item';
import { type CountedItem, skuOf, type UncountedItem } from './counted-item';

/** The lines of the invoice whose product has no record. They are "uncounted", which isn't the same as too low. */
export function uncountedItems(items: IInvoiceItem[], counted: CountedItem[]): UncountedItem[] {
  const skus = new Set(counted.map(skuOf));
  return items
    .filter((item) => !skus.has(skuOfLine(item)))
    .map((item) => ({ ...item, countIsLower: false, uncounted: true }));
}
