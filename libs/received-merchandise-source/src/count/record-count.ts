import { nowAfter } from '../list/latest-records';
import type { Count, CountedItem } from './counted-item';
import { decimal, inInvoiceUnit } from './units';

/** Whether the count is off. In the recount any answer settles the matter. */
function flagsOf(record: Omit<CountedItem, 'countIsLower' | 'countIsHigher'>, { pass }: Count) {
  const counted = inInvoiceUnit(record);
  const invoiced = decimal(record.invoiceItemQuantity);
  return {
    countIsLower: pass !== 'recount' && counted < invoiced,
    countIsHigher: pass !== 'recount' && counted > invoiced,
  };
}

/**
 * The record of a count; nothing where nothing was counted. Its expiry date is the one chosen now, else that of the count
 * before. A date alone goes with the quantity as it was.
 */
export function recordCount(count: Count, expiryDate: string): CountedItem | undefined {
  const { item, product, entry, total, previous } = count;
  const timeAddedList = nowAfter(previous);
  if (total === 0) {
    return previous && expiryDate ? { ...previous, date: expiryDate, timeAddedList } : undefined;
  }
  const record = {
    ...item,
    ean: String(product.ean ?? ''),
    sku: Number(product.sku),
    packageQuantity: product.packingQuantity,
    basicUnit: product.basicUnit,
    src: product.imageUrl,
    countedItemQuantity: String(total),
    date: expiryDate || previous?.date,
    attempts: 2 as const,
    timeAddedList,
    entryType: entry.typeCode,
    dun14: entry.typeCode === 'dun14' ? (entry.code ?? '') : '',
  };
  return { ...record, ...flagsOf(record, count) };
}
