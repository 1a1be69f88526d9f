import { float2weight, type IProduct } from '@mobile/ondra-br-common-components';
import { formatDate } from '@mobile/platform';
import type { Fact } from './Facts';
import { amount } from './product-facts';

type Receipt = Pick<IProduct, 'invoiceEntryDate' | 'invoiceEntryTime'>;

/**
 * When goods last came in; an invalid date when the ERP wrote none that can be read. It writes no zone: give the one in
 * which the date will be shown, if that isn't the phone's.
 */
export function lastReceipt(
  { invoiceEntryDate, invoiceEntryTime }: Receipt,
  zone = '',
): Date | undefined {
  if (!invoiceEntryDate) return undefined;
  // Nothing but digits: should one come as a number, the page must not break down over it.
  const day = String(invoiceEntryDate).replace(/^(\d{4})(\d{2})(\d{2})$/, '$1-$2-$3');
  const time = String(invoiceEntryTime).replace(/^(\d{2})(\d{2})(\d{2})$/, '$1:$2:$3');
  return new Date(`${day}T${time}${zone}`);
}

/** "ter 05 jan. 2027 · 08:30 hrs"; nothing for a date that can't be read. */
export function receiptText(date: Date | string): string | undefined {
  try {
    return `${formatDate(date, 'ddd DD MMM. YYYY · HH:mm')} hrs`;
  } catch {
    return undefined;
  }
}

/** Waits for the product. Left out when the date can't be read. */
export function receiptFact(product?: IProduct, isLoading?: boolean): Fact {
  const date = product && lastReceipt(product);
  const text = date ? receiptText(date) : '-';
  return { label: 'Última recepção', value: text, isComing: isLoading };
}

/** How much came in then. */
export function receivedAmount(product?: IProduct): string {
  if (!product?.invoiceAmount) return '-';
  const { invoiceAmount, weightVariable, basicUnit } = product;
  return amount(float2weight(Number(invoiceAmount), weightVariable), basicUnit);
}
