import { getProductCodeFromPriceTag } from '@mobile/ondra-br-common-components';

const WHOLE = 19;

/** What a shelf tag's code says. A shorter code is the product's own, and tells no price. */
export function readShelfTag(code: string): { ean: string; priceTag: string } {
  const digits = code.replace(/\s/g, '');
  if (digits.length < WHOLE) return { ean: code, priceTag: '' };
  return getProductCodeFromPriceTag(digits.length > WHOLE ? digits.replace(/^0/, '') : digits);
}
