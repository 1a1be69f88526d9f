import { fetchOnce, scanProduct } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useScanner } from '@mobile/scanner-module-source';
import { fetchProduct, type IProductLookup } from '../lookup/fetch-product';

interface ConsultScan {
  /** The page that shows the product. */
  route: string;
  replace?: boolean;
  lookupParams: IProductLookup['params'];
}

/** Asks for a code and opens the page with its product. */
export function useConsultScan() {
  const { store } = useProfile();
  const scanner = useScanner();
  return ({ lookupParams, ...opening }: ConsultScan) =>
    scanProduct(scanner, {
      ...opening,
      lookup: ({ type, value }, handleError) =>
        fetchOnce({ because: 'The page that shows the product refreshes it' }, (readFrom) =>
          fetchProduct(readFrom, {
            value: String(value),
            type,
            store,
            params: lookupParams,
            handleError,
          }),
        ),
    });
}
