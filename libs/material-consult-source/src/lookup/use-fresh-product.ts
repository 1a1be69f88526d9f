import { useRefreshed } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProductFound, IProductLookup } from './fetch-product';
import { refetchProduct } from './get-fresh-product';

type Found = Partial<IProductFound>;

/** What a scan has found. On a page that stays open, it is refreshed with the first look-up's `params`. */
export function useFreshProduct(
  found: Found | undefined,
  params?: IProductLookup['params'],
): Found | undefined {
  const Loja = useProfile().store?.Loja;
  const refreshed = useRefreshed(found?.product, (readFrom, product) =>
    refetchProduct(readFrom, product, Loja, params),
  );
  return refreshed ?? found;
}
