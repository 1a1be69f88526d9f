import { nowAfter } from '../list/latest-records';
import type { Count, CountedItem } from './counted-item';
import { decimal, isByPiece, packSize } from './units';

/** Whether the count is off. In the recount any answer settles the matter. */
function flagsOf({ item, product, entry, total, pass }: Count) {
  const isPieces = isByPiece(item, entry.typeCode);
  const counted = isPieces ? total / packSize(product.packingQuantity) : total;
  const invoiced = decimal(item.invoiceItemQuantity);
  return {
    countIsLower: pass !== 4 && counted < invoiced,
    countIsHigher: pass !== 4 && counted > invoiced,
  };
}

/** The record of a count. Its expiry date is the one chosen now, else that of the count before. */
export function recordCount(count: Count, expiryDate: string): CountedItem {
  const { item, product, entry, total, previous } = count;
  return {
    ...item,
    ean: String(product.ean ?? ''),
    sku: Number(product.sku),
    packageQuantity: product.packingQuantity,
    basicUnit: product.basicUnit,
    src: product.imageUrl,
    countedItemQuantity: String(total),
    date: expiryDate || previous?.date,
    attempts: 2,
    timeAddedList: nowAfter(previous),
    ...flagsOf(count),
    entryType: entry.typeCode,
    dun14: entry.typeCode === 'dun14' ? (entry.code ?? '') : '',
  };
}
