import type { IInvoiceItem } from '@mobile/ondra-br-common-components';
import type { CountedItem, UncountedItem } from '../count/counted-item';
import { isShort } from '../count/is-short';
import { parseDecimal, unitOf } from '../count/units';
import { skuOfLine } from './find-item';

/** The same for all lines with one product in one unit. */
export const productKey = (line: CountedItem | UncountedItem | IInvoiceItem): string =>
  `${skuOfLine(line) || line.materialShortText} ${unitOf(line)}`;

/**
 * The lines of each product, as the invoice has them. Suppliers often write the free part of a delivery on a line of its
 * own.
 */
export function linesByProduct(lines: IInvoiceItem[]): Map<string, IInvoiceItem[]> {
  const products = new Map<string, IInvoiceItem[]>();
  for (const line of lines) {
    const key = productKey(line);
    products.set(key, [...(products.get(key) ?? []), line]);
  }
  return products;
}

/** What is to be counted: nobody can tell from the goods on which of its lines a product stands. */
export const joinLines = (lines: IInvoiceItem[]): IInvoiceItem[] =>
  [...linesByProduct(lines).values()].flatMap((same) => {
    const [first] = same;
    if (!first || same.length === 1) return same;
    const quantity = same.reduce((sum, line) => sum + parseDecimal(line.invoiceItemQuantity), 0);
    return {
      ...first,
      refs: [...new Set(same.flatMap(({ refs }) => refs ?? []))],
      invoiceItemQuantity: quantity.toFixed(3),
    };
  });

/** Older versions of the app have counted a product against the first of its lines: its record may be short after all. */
export function compareWithInvoice(counted: CountedItem[], items: IInvoiceItem[]): CountedItem[] {
  const invoiced = new Map(items.map((item) => [productKey(item), item.invoiceItemQuantity]));
  return counted.map((record) => {
    const invoiceItemQuantity = invoiced.get(productKey(record)) ?? record.invoiceItemQuantity;
    if (parseDecimal(invoiceItemQuantity) === parseDecimal(record.invoiceItemQuantity))
      return record;
    const compared = { ...record, invoiceItemQuantity };
    return { ...compared, countIsLower: isShort(compared) };
  });
}
