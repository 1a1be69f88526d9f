import type { FormSubject } from '@mobile/feature-kit';
import type { ICompetitor, IProduct } from '@mobile/ondra-br-common-components';

/**
 * Under this the device keeps what is typed about a product at a competitor. Unlisted competitors share one id, so
 * their names count, too. The form of a single price begins without a competitor.
 */
export const formSubject = (
  { storeCode = '', sku, ean }: IProduct,
  { _id, description }: Partial<ICompetitor> = {},
): FormSubject => ({
  storeId: storeCode,
  subject: JSON.stringify(['apc', sku || ean, _id, description]),
});
