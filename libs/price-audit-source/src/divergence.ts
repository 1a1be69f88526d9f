import { posPrice } from '@mobile/feature-kit';
import { isStandIn } from '@mobile/material-consult-source';
import type {
  IAuditedItemInput,
  IDizezuvuPrice,
  IProduct,
} from '@mobile/ondra-br-common-components';
import { readNumber } from '@mobile/platform';

export const erpPrice = ({ priceCurrent }: Partial<IProduct>): number =>
  readNumber(priceCurrent) ?? 0;

/** What an audit finds: the price at the shelf beside the one in force. Without a tag the ERP's stands for the shelf's. */
export function auditedPrices(
  product: Partial<IProduct>,
  dizezuvu: IDizezuvuPrice,
  tag: string,
): Pick<IAuditedItemInput, 'PRICE_DIVERGENCE' | 'OLD' | 'CURRENT'> {
  const till = posPrice(dizezuvu, { activeOnly: false });
  if (tag) {
    // Where no till has told a price and the ERP has none of now, its regular one is in force.
    const price = till || (isStandIn(dizezuvu) ? (readNumber(product.priceRegular) ?? 0) : 0);
    return {
      PRICE_DIVERGENCE: Number(tag) !== price,
      OLD: tag,
      CURRENT: String(price || erpPrice(product)),
    };
  }
  const price = product.priceCurrent ?? '0';
  return { PRICE_DIVERGENCE: till !== erpPrice(product), OLD: price, CURRENT: price };
}
