import { createSharedState, useSharedState } from '@mobile/feature-kit';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useEffect, useMemo } from 'react';
import { type ListedProduct, productDrafts } from './product-drafts';

const NO_PRODUCTS: ListedProduct[] = [];

/** The lists by store, for all pages: a product may be found only after the page that looked for it was closed. */
const listsByStore = createSharedState<Record<string, ListedProduct[]>>({});

/**
 * The products that the store wants to have counted, as they lie on the device. Every change is there before it is on
 * screen.
 */
export function useProductDrafts(storeId = '') {
  const { [storeId]: products } = useSharedState(listsByStore);
  const { open, ...list } = useMemo(() => {
    const drafts = productDrafts(storeId);
    const show = async (now: Promise<ListedProduct[]>) =>
      listsByStore.set({ [storeId]: await now }); // the other stores' lists stay
    return {
      open: () => show(drafts.load()),
      load: drafts.load, // only tells what is on the list, and changes nothing on screen
      // The list is found by the store, which the product service may leave out.
      add: (product: IProduct) =>
        show(drafts.put({ ...product, storeCode: storeId, readAt: clock.now().getTime() })),
      change: (edit: (products: ListedProduct[]) => ListedProduct[]) => show(drafts.change(edit)),
      remove: (product: IProduct) => show(drafts.remove(product)),
    };
  }, [storeId]);
  useEffect(() => void open(), [open]);
  return {
    ...list,
    products: products ?? NO_PRODUCTS,
    /** The list is loaded, and holds nothing. */
    isKnownEmpty: products?.length === 0,
  };
}
