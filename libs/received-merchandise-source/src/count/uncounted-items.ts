import type { IInvoiceItem } from '@mobile/ondra-br-common-components';
import { skuOfLine } from '../invoice/find-item';
import { type CountedItem, skuOf, type UncountedItem } from './counted-item';

/** The lines whose product has no record, which isn't the same as a count that is too low. */
export function uncountedItems(items: IInvoiceItem[], counted: CountedItem[]): UncountedItem[] {
  const skus = new Set(counted.map(skuOf));
  return items
    .filter((item) => !skus.has(skuOfLine(item)))
    .map((item) => ({ ...item, countIsLower: false, uncounted: true }));
}
