import type { FormSubject } from '@mobile/feature-kit';
import type { ICompetitor, IProduct } from '@mobile/ondra-br-common-components';

/** By this the device keeps what is typed into the open form of a product's price at a competitor. */
export const subjectOf = (
  { storeCode = '', sku, ean }: IProduct,
  { _id, description }: Partial<ICompetitor> = {},
): FormSubject => ({
  storeId: storeCode,
  subject: JSON.stringify(['apc', sku || ean, _id, description]),
});
