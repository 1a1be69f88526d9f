import { timestampAfter } from '../list/latest-records';
import type { Count, CountedItem } from './counted-item';
import { inInvoiceUnit, parseDecimal } from './units';

/** Marks a line as counted, whatever the pass. */
const COUNTED = 2 as const;

/** Whether the count differs from the invoice. After the recount neither flag is set: its result is final. */
function flagsOf(record: Omit<CountedItem, 'countIsLower' | 'countIsHigher'>, { pass }: Count) {
  const counted = inInvoiceUnit(record);
  const invoiced = parseDecimal(record.invoiceItemQuantity);
  return {
    countIsLower: pass !== 'recount' && counted < invoiced,
    countIsHigher: pass !== 'recount' && counted > invoiced,
  };
}

/**
 * The record of a count, if there is any. Without a new expiry date the earlier one stays. A new date alone changes
 * only that of the earlier record.
 */
export function recordCount(count: Count, expiryDate: string): CountedItem | undefined {
  const { item, product, entry, total, previous } = count;
  const timeAddedList = timestampAfter(previous); // of several records the latest counts
  const isNothingCounted = total === 0;
  if (isNothingCounted) {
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
    attempts: COUNTED,
    timeAddedList,
    entryType: entry.typeCode,
    dun14: entry.typeCode === 'dun14' ? (entry.code ?? '') : '',
  };
  return { ...record, ...flagsOf(record, count) };
}
