import type { IInvoiceItem } from '@mobile/ondra-br-common-components';
import type { CountedItem, UncountedItem } from '../count/counted-item';

/** The service may send a list with a single code as that code alone. */
const codesIn = (codes: unknown): string[] => [codes ?? []].flat().map(String);

export const skuOfLine = ({ sku }: Pick<CountedItem | UncountedItem, 'sku'>): number =>
  Number(codesIn(sku)[0]);

/**
 * The line whose product has this name, or this code among its bar codes and numbers (`refs`), with or without leading
 * zeros. Of a product in two units, the first.
 */
export function findItemByCode(items: IInvoiceItem[], code: string): IInvoiceItem | undefined {
  const number = String(Number.parseInt(code, 10));
  return items.find(
    ({ refs, materialShortText }) =>
      codesIn(refs).includes(number) || (code && materialShortText === code),
  );
}

export const findItemBySku = (items: IInvoiceItem[], sku: number): IInvoiceItem | undefined =>
  items.find((item) => skuOfLine(item) === sku);

/** For a row of the status list: by the product's number, or by its name where the row has none. */
export const findItemOfRow = (
  items: IInvoiceItem[],
  row: CountedItem | UncountedItem,
): IInvoiceItem | undefined =>
  findItemBySku(items, skuOfLine(row)) ?? findItemByCode(items, row.materialShortText ?? '');
