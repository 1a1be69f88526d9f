import { useItemsOfToday } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { clock } from '@mobile/platform';
import { findProduct } from './find-product';
import { keyOf, type ListedProduct } from './product-drafts';

type Change = (edit: (products: ListedProduct[]) => ListedProduct[]) => Promise<void>;

/**
 * Gives a function that looks old products of the list up again, right before it is sent. The list may wait on the
 * device for days, and the requests have to name the stock of today.
 */
export function useRefreshedProducts(
  products: ListedProduct[],
  change: Change,
): () => Promise<ListedProduct[]> {
  const Loja = useProfile().store?.Loja;
  return useItemsOfToday({
    items: products,
    listId: Loja?.id,
    keyOf,
    isOutdated: ({ readAt = 0 }) => !clock.isToday(new Date(readAt).toISOString()),
    fetchAgain: (readFrom, { ean, sku }) =>
      findProduct(
        readFrom,
        Loja ?? {},
        ean ? { type: 'ean', value: String(ean) } : { type: 'sku', value: String(sku) },
        () => undefined, // the user hears nothing: the figures of before stay
      ),
    updateItem: ({ ean, sku, storeCode }, product) => ({
      ...product,
      // By these the list knows the product again.
      ean,
      sku,
      storeCode,
      readAt: clock.now().getTime(),
    }),
    change,
  });
}
