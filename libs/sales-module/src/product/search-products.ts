import type { ISalesRecord } from '../records';

/** The rows that hold what was typed, in their name or one of their codes. */
export function searchProducts<Row extends Pick<ISalesRecord, 'info'>>(
  sales: Row[],
  search: string,
): Row[] {
  const text = search.toLowerCase();
  const holds = (value: unknown) =>
    String(value ?? '')
      .toLowerCase()
      .includes(text);
  return text
    ? sales.filter(({ info }) => [info._materialName, info._sku, info._ean].some(holds))
    : sales;
}
