import type { SalesInfo } from '../records';

/** Stand in an address in place of a store or a unit that isn't known. */
export const NO_STORE = 'nostore';
const NO_UNIT = '-';

/**
 * The unit is in small letters, as the look-up gets it, and the page writes it in capitals again. The bar code stands
 * last, since some products have none.
 */
export const productAddress = (info: SalesInfo, store = NO_STORE): string =>
  ['detail', store, info._unit?.toLowerCase() || NO_UNIT, info._sku, info._ean]
    .filter((part) => part !== undefined && part !== '')
    .map((part) => encodeURIComponent(String(part)))
    .join('/');

/** The unit that an address names, if it does. */
export const unitOf = (measurement?: string) => (measurement === NO_UNIT ? undefined : measurement);
