import { type ISalesRecord, productTags } from '@mobile/sales-module';

export const filterByTags = (sales: ISalesRecord[], tags: number[]): ISalesRecord[] =>
  tags.length ? sales.filter(({ info }) => info._tags?.some((tag) => tags.includes(tag))) : sales;

/** For the filter page to offer. 0, an ordinary sale, isn't offered. */
export function tagLabelsOf(sales: ISalesRecord[]): Partial<Record<number, string>> {
  const codes = new Set(sales.flatMap(({ info }) => info._tags ?? []));
  return Object.fromEntries(
    [...codes].filter((code) => code && productTags[code]).map((code) => [code, productTags[code]]),
  );
}
