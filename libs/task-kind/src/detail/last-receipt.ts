import type { IProduct } from '@mobile/ondra-br-common-components';
import {
  BRASILIA_TIME,
  formatDate,
  formatDateOrEmpty,
  formatQuantity,
  parseDay,
  parseTime,
} from '@mobile/platform';
import type { Fact } from './Facts';

type Receipt = Pick<IProduct, 'invoiceEntryDate' | 'invoiceEntryTime'>;

/**
 * When goods last came in. Undefined without a receipt, an invalid date if the ERP's text can't be read.
 * @param zone the time zone in which the date will be shown, such as "-03:00"; the phone's if missing. The ERP names
 *   none.
 */
export function lastReceiptDate(
  { invoiceEntryDate, invoiceEntryTime }: Receipt,
  zone = '',
): Date | undefined {
  if (!invoiceEntryDate) return undefined;
  return new Date(`${parseDay(invoiceEntryDate)}T${parseTime(invoiceEntryTime)}${zone}`);
}

/** "ter 05 jan. 2027 · 08:30 hrs"; undefined if the date can't be read. */
export function longReceiptText(date: Date | string): string | undefined {
  try {
    return `${formatDate(date, 'ddd DD MMM. YYYY · HH:mm')} hrs`;
  } catch {
    return undefined;
  }
}

/**
 * "05/01/27 ∙ 08:30 hrs"; "-" without a receipt, undefined if its date can't be read.
 */
export function shortReceiptText(product?: Partial<IProduct>): string | undefined {
  const date = product && lastReceiptDate(product, '-03:00');
  if (!date) return '-';
  const text = formatDateOrEmpty(date, 'DD/MM/YY HH:MM', BRASILIA_TIME); // writes "∙" between the two
  return text ? `${text} hrs` : undefined;
}

/** Invisible in place of a date that is still loading: makes the line as high as most dates do. */
const USUAL_TEXT = 'seg 00 dez. 0000 · 00:00 hrs';

/** Empty while the product is loading, left out if the date can't be read. */
export const receiptLine = (text: string | undefined, isReserved?: boolean): Fact => ({
  label: 'Última recepção',
  value: isReserved ? USUAL_TEXT : text,
  isReserved,
});

export function receiptFact(product?: IProduct, isLoading?: boolean): Fact {
  const date = product && lastReceiptDate(product);
  return receiptLine(date ? longReceiptText(date) : '-', isLoading);
}

/** How much came in with the last receipt. */
export const receivedAmount = ({
  invoiceAmount,
  weightVariable,
  basicUnit: unit,
}: Partial<IProduct> = {}): string => formatQuantity(invoiceAmount, { weightVariable, unit });
