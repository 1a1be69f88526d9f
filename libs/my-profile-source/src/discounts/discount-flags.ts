import { BANNERS, bannerOf } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';

const QUENBY = 'QY';

/** Businesses of Quenby with a discount limit of their own. The store service has no stores of them. */
const WITHIN_QUENBY = [
  { label: 'Quenby Postos', value: 'PT' },
  { label: 'Farmácia', value: 'FR' },
];

/** The banners to choose from on the discount page, with the discount service's codes. */
export const FLAGS = BANNERS.flatMap(({ name, discountCode }) => {
  if (!discountCode) return [];
  const flag = { label: name, value: discountCode };
  return discountCode === QUENBY ? [flag, ...WITHIN_QUENBY] : [flag];
});

/** Chosen at first: the banner of the user's own store or, if that has no discounts, Quenby. */
export const defaultFlag = (store?: IStore): string => bannerOf(store)?.discountCode ?? QUENBY;
