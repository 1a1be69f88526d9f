import type { IQidItem } from '@mobile/ondra-br-common-components';
import { quantityOf } from './quantity';

/** Identifies a product, by its bar code if it has one. */
export const productKey = ({ ean, sku }: IQidItem) => (ean ? `ean ${ean}` : `sku ${sku}`);

const hasQuantity = (item: IQidItem): boolean => quantityOf(item) > 0;

/** One item for two of the same product. An item without a quantity adds nothing. */
function merge(earlier: IQidItem, item: IQidItem): IQidItem {
  if (!hasQuantity(item)) return earlier;
  if (!hasQuantity(earlier)) return { ...earlier, qtdy: item.qtdy };
  const sum = Number((quantityOf(earlier) + quantityOf(item)).toFixed(3));
  return { ...earlier, qtdy: String(sum) };
}

/** Joins the rows of a product that was scanned several times, and adds up their quantities. */
export function mergeItems(items: IQidItem[]): IQidItem[] {
  const merged = new Map<string, IQidItem>();
  for (const item of items) {
    const earlier = merged.get(productKey(item));
    merged.set(productKey(item), earlier ? merge(earlier, item) : item);
  }
  return [...merged.values()];
}

/** The products that are really moved. */
export const mergeItemsWithQuantity = (items: IQidItem[]): IQidItem[] =>
  mergeItems(items).filter(hasQuantity);

/**
 * The same product in the rows above, with the sum of its quantities there. A product scanned twice has two rows, and
 * the user is told that they add up.
 */
export function findSameProductAbove(items: IQidItem[], item: IQidItem): IQidItem | undefined {
  const material = productKey(item);
  const above = items.slice(0, items.indexOf(item));
  return mergeItemsWithQuantity(above.filter((earlier) => productKey(earlier) === material))[0];
}
