import type { IInvoiceItem } from '@mobile/ondra-br-common-components';

/** The service sends a list with a single code sometimes as that code alone. */
const codesIn = (codes: unknown): string[] => [codes ?? []].flat().map(String);

export const skuOfLine = ({ sku }: Pick<IInvoiceItem, 'sku'>): number => Number(codesIn(sku)[0]);

/**
 * The line whose product has this code, with or without leading zeros, or this name: the status list knows lines without
 * a code. A product on two lines is found in the first.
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
