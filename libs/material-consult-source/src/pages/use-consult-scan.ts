import { askOnce, scanProduct } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useScanner } from '@mobile/scanner-module-source';
import { fetchProduct, type IProductLookup } from '../lookup/fetch-product';

interface ConsultScan {
  /** The page that shows the product. */
  route: string;
  replace?: boolean;
  params: IProductLookup['params'];
}

/** Asks for a code and opens the page with its product. */
export function useConsultScan() {
  const { store } = useProfile();
  const scanner = useScanner();
  return ({ params, ...opening }: ConsultScan) =>
    scanProduct(scanner, {
      ...opening,
      lookup: ({ type, value }, handleError) =>
        askOnce({ because: 'The page that shows the product renews it' }, (from) =>
          fetchProduct(from, { value: String(value), type, store, params, handleError }),
        ),
    });
}
