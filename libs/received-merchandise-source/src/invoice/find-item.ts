import type { IInvoiceItem } from '@mobile/ondra-br-common-components';

/** A list of one code comes as that code now and then. */
const codesIn = (codes: unknown): string[] => [codes ?? []].flat().map(String);

export const skuOfLine = ({ sku }: Pick<IInvoiceItem, 'sku'>): number => Number(codesIn(sku)[0]);

/** The line that a code names, with or without leading zeros. A product on two lines is counted against the first. */
export function findItem(items: IInvoiceItem[], code: string): IInvoiceItem | undefined {
  const number = String(Number.parseInt(code, 10));
  return items.find(
    ({ refs, materialShortText }) =>
      codesIn(refs).includes(number) || (code && materialShortText === code),
  );
}

export const itemOfProduct = (items: IInvoiceItem[], sku: number): IInvoiceItem | undefined =>
  items.find((item) => skuOfLine(item) === sku);
