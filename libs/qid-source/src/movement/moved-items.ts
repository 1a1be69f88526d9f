import type { IQidItem } from '@mobile/ondra-br-common-components';
import { quantityOf } from './quantity';

export const materialOf = ({ ean, sku }: IQidItem) => (ean ? `ean ${ean}` : `sku ${sku}`);

const hasQuantity = (item: IQidItem): boolean => quantityOf(item) > 0;

function merge(earlier: IQidItem, item: IQidItem): IQidItem {
  if (!hasQuantity(item)) return earlier;
  if (!hasQuantity(earlier)) return { ...earlier, qtdy: item.qtdy };
  const sum = Number((quantityOf(earlier) + quantityOf(item)).toFixed(3));
  return { ...earlier, qtdy: String(sum) };
}

/** A product that was read several times is one. */
export function mergedItems(items: IQidItem[]): IQidItem[] {
  const merged = new Map<string, IQidItem>();
  for (const item of items) {
    const earlier = merged.get(materialOf(item));
    merged.set(materialOf(item), earlier ? merge(earlier, item) : item);
  }
  return [...merged.values()];
}

/** What is really moved: a product without a quantity isn't. */
export const movedItems = (items: IQidItem[]): IQidItem[] => mergedItems(items).filter(hasQuantity);

/** The same product further up, with all that was counted of it there: that is moved as well. */
export function countedBefore(items: IQidItem[], item: IQidItem): IQidItem | undefined {
  const material = materialOf(item);
  const above = items.slice(0, items.indexOf(item));
  return movedItems(above.filter((earlier) => materialOf(earlier) === material))[0];
}
