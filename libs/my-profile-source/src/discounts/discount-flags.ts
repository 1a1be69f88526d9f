import { BANNERS, bannerOf } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';

const QUENBY = 'QY';

/** Businesses of the Quenby banner with a limit of their own, and no stores in the store service. */
const WITHIN_QUENBY = [
  { label: 'Quenby Postos', value: 'PT' },
  { label: 'Farmácia', value: 'FR' },
];

/** What the discount service tells apart: labels and its codes, in the order of the select. */
export const FLAGS = BANNERS.flatMap(({ name, discountCode }) => {
  if (!discountCode) return [];
  const flag = { label: name, value: discountCode };
  return discountCode === QUENBY ? [flag, ...WITHIN_QUENBY] : [flag];
});

/** The banner to begin with: that of the store the user belongs to. */
export const defaultFlag = (store?: IStore): string => bannerOf(store)?.discountCode ?? QUENBY;
