import { fetchOnce, scanProduct } from '@mobile/feature-kit';
import { fetchProduct } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import { useScanner } from '@mobile/scanner-module-source';

/**
 * How a product is looked up for a request: with the figures about its minimum, but without the price of the tills
 * (`fetchDizezuvu`), which no request has. The analytics count it as a consult of managers.
 */
const LOOKUP_PARAMS = { isManager: true, isMinimumStock: true, fetchDizezuvu: false };

/** Scans a product and opens the form for its new minimum. */
export function useProductScan(): () => void {
  const { store } = useProfile();
  const scanner = useScanner();
  return () =>
    scanProduct(scanner, {
      route: '/task/aem/detail',
      lookup: ({ type, value }, handleError) =>
        fetchOnce(
          { because: 'A request has the figures with which its form was opened' },
          (readFrom) =>
            fetchProduct(readFrom, {
              type,
              value: String(value),
              store,
              params: LOOKUP_PARAMS,
              handleError,
            }),
        ),
      toData: (found) => ({ ...found, originPage: 'AEM' }), // the new request's `origin`
    });
}
