import { posPrice } from '@mobile/feature-kit';
import type {
  IAuditedItemInput,
  IDizezuvuPrice,
  IProduct,
} from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';

/** The ERP's current price; 0 if it has none. */
export const erpPrice = ({ priceCurrent }: Partial<IProduct>): number =>
  parseNumber(priceCurrent) ?? 0;

/**
 * Compares the price at the shelf (`OLD`) with the one that the tills take (`CURRENT`; the ERP's if they have none). If
 * the product was scanned without its tag, the ERP's price is recorded as both, and compared with the tills'.
 *
 * @param dizezuvu what the tills say about the product
 * @param tagPrice the price on the shelf tag; empty without a tag
 */
export function auditedPrices(
  product: Partial<IProduct>,
  dizezuvu: IDizezuvuPrice,
  tagPrice: string,
): Pick<IAuditedItemInput, 'PRICE_DIVERGENCE' | 'OLD' | 'CURRENT'> {
  // The audit is meant to count an offer even while the tills have it switched off. If they don't know the product,
  // `till` is 0, which counts as a difference.
  const till = posPrice(dizezuvu, { activeOnly: false });
  if (tagPrice) {
    return {
      PRICE_DIVERGENCE: Number(tagPrice) !== till,
      OLD: tagPrice,
      CURRENT: String(till || erpPrice(product)),
    };
  }
  const price = product.priceCurrent ?? '0';
  return { PRICE_DIVERGENCE: till !== erpPrice(product), OLD: price, CURRENT: price };
}
