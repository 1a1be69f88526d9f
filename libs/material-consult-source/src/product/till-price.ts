import { posPrice } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { numberOf } from './number-of';

/** What the tills charge, where that isn't the ERP's price. */
export function differingTillPrice(
  product: Partial<IProduct>,
  dizezuvu?: IDizezuvuPrice,
): number | undefined {
  if (!dizezuvu) return undefined;
  const price = posPrice(dizezuvu);
  return price === numberOf(product.priceCurrent) ? undefined : price;
}
