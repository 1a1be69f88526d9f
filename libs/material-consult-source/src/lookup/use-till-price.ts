import { useAnswer } from '@mobile/feature-kit';
import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { useMemo } from 'react';
import type { IProductFound } from './fetch-product';

type Found = Partial<Pick<IProductFound, 'dizezuvu' | 'tills'>>;

/** The price record of a product on screen. A price that the tills tell late takes its place in it. */
export function useTillPrice({ dizezuvu, tills }: Found = {}): IDizezuvuPrice | undefined {
  const { answer: late } = useAnswer(useMemo(() => tills && (() => tills), [tills]));
  return late ?? dizezuvu;
}
