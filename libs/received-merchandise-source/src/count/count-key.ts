import { tidyInvoiceNumber } from '@mobile/platform';

type InvoiceNumber = string | number;

const numberOf = (number: InvoiceNumber = '') => tidyInvoiceNumber(String(number));

/** Under which the service keeps the count of an invoice, however the user has typed its numbers. */
export const countKey = (purchaseNumber?: InvoiceNumber, invoiceNumber?: InvoiceNumber): string =>
  numberOf(purchaseNumber) + numberOf(invoiceNumber);
