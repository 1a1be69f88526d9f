import type { IProduct } from '@mobile/ondra-br-common-components';
import { jsonKey, oneList, storeDrafts } from '@mobile/platform';

/** On the device, the products of all stores lie in one list as the product service gave them. */
const kept = jsonKey<IProduct[]>('@taskAETempData', []);

/** Some products have no bar code. */
export const keyOf = ({ ean, sku }: IProduct): string => (ean ? `EAN ${ean}` : `SKU ${sku}`);

/** What a store wants to have counted and hasn't asked for yet. */
export const productDrafts = (storeId: string) =>
  storeDrafts({
    kept,
    form: oneList<IProduct>(({ storeCode }) => storeCode),
    storeId,
    same: (a, b) => keyOf(a) === keyOf(b),
  });
