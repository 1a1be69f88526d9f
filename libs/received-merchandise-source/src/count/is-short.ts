import type { CountedItem } from './counted-item';
import { decimal, isPack, packSize, unitOf } from './units';

/** Whether less was counted than the invoice says, pieces being taken together to packs. */
export function isShort(record: CountedItem): boolean {
  const counted = decimal(record.countedItemQuantity);
  const isByPiece = isPack(unitOf(record)) && !record.dun14;
  const inInvoiceUnit = isByPiece ? counted / packSize(record.packageQuantity) : counted;
  return inInvoiceUnit < decimal(record.invoiceItemQuantity);
}
