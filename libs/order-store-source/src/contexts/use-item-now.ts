import { useRenewed } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IOrderItem, IProductCode } from '@mobile/ondra-br-common-components';
import { readItem } from '../order/read-item';
import type { OpenedItem } from './order';

/**
 * The opened product with today's stock and prices. Only a product that was just scanned is renewed: one that is in the
 * order already keeps the figures with which it was ordered.
 */
export function useItemNow(opened?: OpenedItem): IOrderItem | undefined {
  const Loja = useProfile().store?.Loja;
  const isOrdered = opened?.preCollection.items.includes(opened.item);
  const renewed = useRenewed(isOrdered ? undefined : opened?.item, async (from, item) => {
    const { ean_product, sku_product, userad_request, preCollectionId } = item;
    const code: IProductCode = ean_product
      ? { type: 'ean', value: ean_product }
      : { type: 'sku', value: String(Number(sku_product)) };
    const found =
      Loja &&
      (await readItem(from, Loja, code, userad_request, ({ description }) => {
        throw new Error(description);
      }));
    return found && { ...found, preCollectionId };
  });
  return renewed ?? opened?.item;
}
