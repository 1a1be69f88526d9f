import type { CountedItem } from './counted-item';
import { inInvoiceUnit, isWeight, parseDecimal } from './units';

/** Whether less was counted than the invoice says. */
export const isShort = (record: CountedItem): boolean =>
  inInvoiceUnit(record) < parseDecimal(record.invoiceItemQuantity);

/** Whether the first count has to be checked. Of weighed goods whole kilos are compared: missing grams don't matter. */
export const needsRecount = (record: CountedItem): boolean =>
  isWeight(record)
    ? Math.trunc(inInvoiceUnit(record)) < Math.trunc(parseDecimal(record.invoiceItemQuantity))
    : isShort(record);
