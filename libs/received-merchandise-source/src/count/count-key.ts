import { tidyInvoiceNumber } from '@mobile/platform';

const numberOf = (number: string | number = '') => tidyInvoiceNumber(String(number));

/** Under which the service keeps the count of an invoice, however the user has typed its numbers. */
export const countKey = (purchaseNumber?: string, invoiceNumber?: string): string =>
  numberOf(purchaseNumber) + numberOf(invoiceNumber);
