import type { CountedItem } from './counted-item';
import { decimal, isByPiece, packSize } from './units';

/** Whether less was counted than the invoice says, pieces being taken together to packs. */
export function isShort(record: CountedItem): boolean {
  const counted = decimal(record.countedItemQuantity);
  const isPieces = isByPiece(record, record.entryType);
  const inInvoiceUnit = isPieces ? counted / packSize(record.packageQuantity) : counted;
  return inInvoiceUnit < decimal(record.invoiceItemQuantity);
}
