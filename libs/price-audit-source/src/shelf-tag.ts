import { getProductCodeFromPriceTag } from '@mobile/ondra-br-common-components';

/** Digits of a shelf tag: 13 of the product's bar code, 6 of its price in cents. */
const TAG_DIGITS = 19;

/**
 * A code shorter than a shelf tag's is the product's own and has no price. A longer one may have an additional 0 in
 * front.
 * @returns `priceTag` is the price in reais, such as "12.9"; empty without a price
 */
export function readShelfTag(code: string): { ean: string; priceTag: string } {
  if (code.length < TAG_DIGITS) return { ean: code, priceTag: '' };
  return getProductCodeFromPriceTag(code.length > TAG_DIGITS ? code.replace(/^0/, '') : code);
}
