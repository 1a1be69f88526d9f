import type { CountedItem } from './counted-item';
import { inInvoiceUnit, parseDecimal } from './units';

/** Whether less was counted than the invoice says. */
export const isShort = (record: CountedItem): boolean =>
  inInvoiceUnit(record) < parseDecimal(record.invoiceItemQuantity);
