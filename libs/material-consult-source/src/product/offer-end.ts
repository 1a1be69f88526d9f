import type { IProduct } from '@mobile/ondra-br-common-components';
import { isOnPromotion } from '@mobile/task-kind';

/** The last day of the product's offer, which the ERP writes as "YYYYMMDD"; nothing without an offer. */
export function offerEnd(product: Partial<IProduct>): string | undefined {
  const { promotionEndDate: day = '' } = product;
  if (!isOnPromotion(product)) return undefined;
  return `${day.slice(6, 8)}/${day.slice(4, 6)}/${day.slice(0, 4)}`;
}
