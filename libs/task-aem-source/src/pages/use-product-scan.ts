import { fetchOnce, scanProduct } from '@mobile/feature-kit';
import { fetchProduct } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import { useScanner } from '@mobile/scanner-module-source';
import { MINIMUM_STOCK_LOOKUP } from '../figures/minimum-stock-lookup';

/** Scans a product and opens the form for its new minimum. The form itself keeps the product's figures up to date. */
export function useProductScan(): () => void {
  const { store } = useProfile();
  const scanner = useScanner();
  return () =>
    scanProduct(scanner, {
      route: '/task/aem/detail',
      lookup: ({ type, value }, handleError) =>
        fetchOnce({ because: 'The form that opens then refreshes the product' }, (readFrom) =>
          fetchProduct(readFrom, {
            type,
            value: String(value),
            store,
            params: MINIMUM_STOCK_LOOKUP,
            handleError,
          }),
        ),
      toData: (found) => ({ ...found, originPage: 'AEM' }), // the new request's `origin`
    });
}
