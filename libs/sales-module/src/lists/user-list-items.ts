import type { ICustomList, ICustomListItem, ISalesRecord, SalesInfo } from '../records';

/** Picked products as the service keeps them in a list. */
export const toListItems = (picked: ISalesRecord[]): ICustomListItem[] =>
  picked.map(({ info }) => ({ ean: info._ean, sku: info._sku, unit: info._unit }));

/** Some products share their SKU, and some have no bar code: only both together tell products apart. */
export const isSameProduct = (a: SalesInfo, b: SalesInfo) =>
  `${a._sku} ${a._ean}` === `${b._sku} ${b._ean}`;

/** The picked products that can be taken out of a list, since its `rows` have them. */
export const pickedAmong = (picked: ISalesRecord[], rows: ISalesRecord[]): ISalesRecord[] =>
  picked.filter((row) => rows.some(({ info }) => isSameProduct(info, row.info)));

/** Picks a product, or gives up a picked one. */
export const toggleProduct = (picked: ISalesRecord[], row: ISalesRecord): ISalesRecord[] => {
  const others = picked.filter(({ info }) => !isSameProduct(info, row.info));
  return others.length === picked.length ? [...picked, row] : others;
};

export const listSortOrders: { label: string; compare(a: ICustomList, b: ICustomList): number }[] =
  [
    {
      label: 'Maior à menor itens',
      compare: (a, b) => b.material_list.length - a.material_list.length,
    },
    {
      label: 'Menor à maior itens',
      compare: (a, b) => a.material_list.length - b.material_list.length,
    },
    { label: 'Alfabético A-Z', compare: (a, b) => a.description.localeCompare(b.description) },
  ];

/** "2026-03-30T23:30:00": the service keeps the time in UTC, without a "Z" that says so. */
export const formatListExpiry = (date: Date) => date.toISOString().slice(0, 19);

/** Nothing for a text that is no time. */
export function parseListExpiry(text?: string): Date | undefined {
  const date = text ? new Date(/Z|[+-]\d\d:?\d\d$/.test(text) ? text : `${text}Z`) : undefined;
  return date && !Number.isNaN(date.getTime()) ? date : undefined;
}
