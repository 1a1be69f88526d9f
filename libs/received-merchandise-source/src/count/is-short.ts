import type { CountedItem } from './counted-item';
import { decimal, inInvoiceUnit } from './units';

/** Whether less was counted than the invoice says. */
export const isShort = (record: CountedItem): boolean =>
  inInvoiceUnit(record) < decimal(record.invoiceItemQuantity);
