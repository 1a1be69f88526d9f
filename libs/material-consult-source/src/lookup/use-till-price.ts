import { useAnswer } from '@mobile/feature-kit';
import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { useMemo } from 'react';
import type { IProductFound } from './fetch-product';

type Found = Partial<Pick<IProductFound, 'dizezuvu' | 'tills'>>;

/** How it stands with tills that the page didn't wait for. */
export type LateTills = 'asked' | 'answered' | 'silent';

export interface TillPrice {
  dizezuvu?: IDizezuvuPrice;
  /** Nothing where the price was there from the start. */
  lateTills?: LateTills;
}

/** The price record of a product on screen. A price that the tills tell late takes its place in it. */
export function useTillPrice({ dizezuvu, tills }: Found = {}): TillPrice {
  const ask = useMemo(() => tills && (() => tills), [tills]);
  const { answer, isComing } = useAnswer(ask);
  if (!tills) return { dizezuvu };
  if (answer) return { dizezuvu: answer, lateTills: 'answered' };
  return { dizezuvu, lateTills: isComing ? 'asked' : 'silent' };
}
