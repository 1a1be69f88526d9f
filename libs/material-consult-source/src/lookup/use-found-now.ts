import { useRefreshed } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProductFound, IProductLookup } from './fetch-product';
import { lookUpAgain } from './product-of-now';

type Found = Partial<IProductFound>;

/** What a scan has found. On a page that stays open, the product and its prices are renewed. */
export function useFoundNow(
  found: Found | undefined,
  params?: IProductLookup['params'],
): Found | undefined {
  const Loja = useProfile().store?.Loja;
  const now = useRefreshed(found?.product, (readFrom, product) =>
    lookUpAgain(readFrom, product, Loja, params),
  );
  return now ?? found;
}
