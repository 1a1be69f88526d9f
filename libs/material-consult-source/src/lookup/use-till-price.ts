import { useFetch } from '@mobile/feature-kit';
import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { useMemo } from 'react';
import type { IProductFound } from './fetch-product';

type Found = Partial<Pick<IProductFound, 'dizezuvu' | 'tills'>>;

export interface TillPrice {
  /** What the tills charge or, until they have answered, the ERP's price. */
  dizezuvu?: IDizezuvuPrice;
  /** The answer of the tills while it is still to come. */
  tills?: IProductFound['tills'];
}

/** What the tills charge for the product on screen. A price that comes late takes the place of the ERP's. */
export function useTillPrice({ dizezuvu, tills }: Found = {}): TillPrice {
  const ask = useMemo(() => tills && (() => tills), [tills]);
  const { data, isLoading } = useFetch(ask);
  return isLoading ? { dizezuvu, tills } : { dizezuvu: data ?? dizezuvu };
}
