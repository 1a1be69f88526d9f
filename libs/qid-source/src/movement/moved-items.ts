import type { IQidItem } from '@mobile/ondra-br-common-components';
import { quantityOf } from './quantity';

export const materialOf = ({ ean, sku }: IQidItem) => (ean ? `ean ${ean}` : `sku ${sku}`);

/** What is really moved: a product that was read several times is one, and one without a quantity none. */
export function movedItems(items: IQidItem[]): IQidItem[] {
  const moved = new Map<string, IQidItem>();
  for (const item of items) {
    if (quantityOf(item) <= 0) continue;
    const earlier = moved.get(materialOf(item));
    const sum = earlier && Number((quantityOf(earlier) + quantityOf(item)).toFixed(3));
    moved.set(materialOf(item), earlier ? { ...earlier, qtdy: String(sum) } : item);
  }
  return [...moved.values()];
}
