import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import type { IProductFound } from './fetch-product';

type Found = Partial<Pick<IProductFound, 'dizezuvu' | 'pendingTillPrice'>>;

export interface TillPrice {
  /** What the tills charge or, until they have answered, the ERP's price. */
  dizezuvu?: IDizezuvuPrice;
  /** The tills' answer, while it is still to come. */
  pendingTillPrice?: IProductFound['pendingTillPrice'];
}

/**
 * What the tills charge for the product on screen. A late price replaces the ERP's. To refresh the price, the caller
 * looks the product up again, which gives a new promise.
 */
export function useTillPrice({ dizezuvu, pendingTillPrice }: Found = {}): TillPrice {
  /** The tills' late answer, which may be missing. */
  const [late, setLate] = useState<{ to?: typeof pendingTillPrice; price?: IDizezuvuPrice }>({});
  useEffect(() => {
    let isActive = true;
    const settle = (price?: IDizezuvuPrice) => isActive && setLate({ to: pendingTillPrice, price });
    pendingTillPrice?.then(settle, () => settle());
    return () => {
      isActive = false;
    };
  }, [pendingTillPrice]);
  if (late.to !== pendingTillPrice) return { dizezuvu, pendingTillPrice };
  return { dizezuvu: late.price ?? dizezuvu };
}
