import type { IProduct } from '@mobile/ondra-br-common-components';
import { draftsOfStore, jsonKey, sharedList } from '@mobile/platform';

/** A product as it lies on the device. */
export interface ListedProduct extends IProduct {
  /** When the product was looked up, in milliseconds. Older versions left it out. */
  readAt?: number;
}

/** On the device, the products of all stores lie in one list as the product service gave them. */
const stored = jsonKey<ListedProduct[]>('@taskAETempData', [], { owner: 'store' });

/** Some products have no bar code. */
export const keyOf = ({ ean, sku }: IProduct): string => (ean ? `EAN ${ean}` : `SKU ${sku}`);

/** The products that a store wants to have counted, until the requests are sent. */
export const productDrafts = (storeId: string) =>
  draftsOfStore({
    stored,
    layout: sharedList<ListedProduct>(({ storeCode }) => storeCode),
    storeId,
    isSameDraft: (a, b) => keyOf(a) === keyOf(b),
  });
