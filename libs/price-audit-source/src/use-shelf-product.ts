import { type Asking, type From, notify, rememberPage, useAnswer } from '@mobile/feature-kit';
import {
  fetchProduct,
  type IProductFound,
  useFoundNow,
  useTillPrice,
} from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import type { IAuditedItem } from '@mobile/ondra-br-common-components';
import { useEffect, useMemo, useRef } from 'react';
import { SETTLED_PRICES, SHELF_PRICES } from './shelf-prices';

/** What the product's page is opened with: a product that was just scanned, or an item of the list. */
export interface Audited extends Partial<IProductFound> {
  audited?: IAuditedItem;
}

/** The product with its prices of now. An item of the list doesn't have them, so its product is looked up. */
export function useShelfProduct({ audited, ...opened }: Audited) {
  const { store, handleAnalytics } = useProfile();
  // In a ref, so that a change of the profile doesn't look the product up again.
  const profile = useRef({ store, handleAnalytics });
  profile.current = { store, handleAnalytics };
  // After a scan, the page is opened with the product. This keeps its prices up to date.
  const scanned = useFoundNow(opened, SETTLED_PRICES);
  // From the list, the page is opened with the audited item alone. Then `ask` looks the product up.
  const listed = opened.product ? undefined : audited;
  const ask = useMemo(() => {
    if (!listed) return undefined;
    const { EAN11, MATNR } = listed.product;
    const isOpen = rememberPage();
    return async (from: From, { isRenewal }: Asking) => {
      const found = await fetchProduct(from, {
        value: String(EAN11 || Number(MATNR)),
        type: EAN11 ? 'ean' : 'sku',
        store: profile.current.store,
        params: isRenewal ? SETTLED_PRICES : SHELF_PRICES,
        handleError: ({ description }) => isOpen() && !isRenewal && notify('error', description),
      });
      if (!found.product) throw new Error('An audited product can not be found');
      return found;
    };
  }, [listed]);
  const { answer, hasFailed, load } = useAnswer(ask);

  // A scan has noted its product in the analytics already, so only an item of the list is noted here.
  const isFound = answer !== undefined;
  useEffect(() => {
    if (isFound)
      profile.current.handleAnalytics('CONS_AUDIT', { type: 'ean', ean: listed?.product.EAN11 });
  }, [isFound, listed]);
  const found = answer ?? scanned;
  return { product: found?.product, tillPrice: useTillPrice(found), hasFailed, load };
}
