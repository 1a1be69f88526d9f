import type { FormSubject } from '@mobile/feature-kit';
import type { ICompetitor, IProduct } from '@mobile/ondra-br-common-components';

/** The subject under which the device keeps what is typed into the form of one product at one competitor. */
export const subjectOf = (
  { storeCode = '', sku, ean }: IProduct,
  { _id, description }: Partial<ICompetitor> = {},
): FormSubject => ({
  storeId: storeCode,
  subject: JSON.stringify(['apc', sku || ean, _id, description]),
});
