import type { IInvoiceItem } from '@mobile/ondra-br-common-components';

/** The line that a code names, with or without leading zeros. A product on two lines is counted against the first. */
export function findItem(items: IInvoiceItem[], code: string): IInvoiceItem | undefined {
  const number = String(Number.parseInt(code, 10));
  return items.find(
    ({ refs, materialShortText }) =>
      refs?.map(String).includes(number) || (code && materialShortText === code),
  );
}

export const itemOfProduct = (items: IInvoiceItem[], sku: number): IInvoiceItem | undefined =>
  items.find((item) => Number(item.sku?.[0]) === sku);
