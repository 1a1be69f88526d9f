import { fetchOnce, isModuleAvailable, scanProduct, usePreload } from '@mobile/feature-kit';
import { fetchProduct } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import { MODULES_STATUS } from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';

const PRICE_PAGE = '/menu/material-consult/price';
const PAGES_TO_PRELOAD = [{ open: { path: '/scanner' } }, { open: { path: PRICE_PAGE } }];

/** Scans a code, and opens the page with the product's prices. Undefined if there is no store to ask for them. */
export function useProductScan(): (() => void) | undefined {
  const { store } = useProfile();
  const scanner = useScanner();
  const isOffered = store && MODULES_STATUS.material_consult && isModuleAvailable(PRICE_PAGE);
  usePreload(PAGES_TO_PRELOAD, Boolean(isOffered));
  if (!isOffered) return undefined;
  return () =>
    scanProduct(scanner, {
      route: PRICE_PAGE,
      lookup: ({ type, value }, handleError) =>
        fetchOnce({ because: 'The page that shows the product refreshes it' }, (readFrom) =>
          fetchProduct(readFrom, {
            type,
            value: String(value),
            store,
            // The page shows the tills' prices, too. Usage figures count it apart from the managers' consult.
            params: { isManager: false, fetchDizezuvu: true },
            handleError,
          }),
        ),
    });
}
