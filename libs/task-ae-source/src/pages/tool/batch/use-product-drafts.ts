import { createState, useMembers } from '@mobile/feature-kit';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useEffect, useMemo } from 'react';
import { type ListedProduct, productDrafts } from './product-drafts';

const NONE: ListedProduct[] = [];

/** By store. A product that was looked up on a page that is closed by then shows on the one that is open. */
const known = createState<Record<string, ListedProduct[]>>({});

/** The store's list as it lies on the device. Every change is there before it is on screen. */
export function useProductDrafts(storeId = '') {
  const { [storeId]: products } = useMembers(known);
  const { open, ...list } = useMemo(() => {
    const drafts = productDrafts(storeId);
    const show = async (now: Promise<ListedProduct[]>) => known.set({ [storeId]: await now });
    return {
      open: () => show(drafts.load()),
      load: drafts.load,
      // What belongs to no store would be on no list.
      add: (product: IProduct) =>
        show(drafts.put({ ...product, storeCode: storeId, readAt: clock.now().getTime() })),
      change: (edit: (products: ListedProduct[]) => ListedProduct[]) => show(drafts.change(edit)),
      remove: (product: IProduct) => show(drafts.remove(product)),
    };
  }, [storeId]);
  useEffect(() => void open(), [open]);
  return {
    ...list,
    products: products ?? NONE,
    /** Known to hold nothing. */
    isEmpty: products?.length === 0,
  };
}
