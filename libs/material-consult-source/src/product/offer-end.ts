import type { IProduct } from '@mobile/ondra-br-common-components';
import { formatDay } from '@mobile/platform';

/** The last day of the product's offer, if any. */
export const offerEnd = ({ promotionEndDate }: Partial<IProduct>): string | undefined =>
  formatDay(promotionEndDate) || undefined;
