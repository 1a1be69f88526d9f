import { normalizeInvoiceNumber } from '@mobile/platform';

type InvoiceNumber = string | number;

const numberOf = (number: InvoiceNumber = '') => normalizeInvoiceNumber(String(number));

/** The key under which the service keeps an invoice's count, the same however the numbers were typed. */
export const countKey = (purchaseNumber?: InvoiceNumber, invoiceNumber?: InvoiceNumber): string =>
  numberOf(purchaseNumber) + numberOf(invoiceNumber);
