import { useAnswer } from '@mobile/feature-kit';
import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { useMemo } from 'react';
import type { IProductFound } from './fetch-product';

type Found = Partial<Pick<IProductFound, 'dizezuvu' | 'tills'>>;

/** Tills that took too long for the look-up: still `asked`, `answered` by now, or `silent` for good. */
export type LateTills = 'asked' | 'answered' | 'silent';

export interface TillPrice {
  /** What the tills charge or, until they have answered, the ERP's price. */
  dizezuvu?: IDizezuvuPrice;
  /** Nothing if the tills' price was there from the start. */
  lateTills?: LateTills;
  /** The answer of these tills, for pages that open from this one. */
  tills?: IProductFound['tills'];
}

/** What the tills charge for the product on screen. A price that comes late takes the place of the ERP's. */
export function useTillPrice({ dizezuvu, tills }: Found = {}): TillPrice {
  const ask = useMemo(() => tills && (() => tills), [tills]);
  const { answer, isComing } = useAnswer(ask);
  if (!tills) return { dizezuvu };
  if (answer) return { dizezuvu: answer, lateTills: 'answered' };
  return { dizezuvu, tills, lateTills: isComing ? 'asked' : 'silent' };
}
