import type { IProduct } from '@mobile/ondra-br-common-components';
import { useEffect, useMemo, useState } from 'react';
import { productDrafts } from './product-drafts';

const NONE: IProduct[] = [];

/** The store's list as it lies on the device. Every change is there before it is on screen. */
export function useProductDrafts(storeId = '') {
  const [products, setProducts] = useState<IProduct[]>();
  const drafts = useMemo(() => productDrafts(storeId), [storeId]);
  useEffect(() => {
    drafts.load().then(setProducts);
  }, [drafts]);
  return {
    products: products ?? NONE,
    /** Known to hold nothing. */
    isEmpty: products?.length === 0,
    load: drafts.load,
    add: async (product: IProduct) => setProducts(await drafts.put(product)),
    remove: async (product: IProduct) => setProducts(await drafts.remove(product)),
  };
}
