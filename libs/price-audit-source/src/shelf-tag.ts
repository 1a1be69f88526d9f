import { getProductCodeFromPriceTag } from '@mobile/ondra-br-common-components';

const WHOLE = 19;

/** What a shelf tag's code says. A shorter code is the product's own, and tells no price. */
export function readShelfTag(code: string): { ean: string; priceTag: string } {
  if (code.length < WHOLE) return { ean: code, priceTag: '' };
  return getProductCodeFromPriceTag(code.length > WHOLE ? code.replace(/^0/, '') : code);
}
