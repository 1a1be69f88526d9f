import type { ICustomList, ICustomListItem, ISalesRecord, SalesInfo } from '../records';

export const toListItems = (picked: ISalesRecord[]): ICustomListItem[] =>
  picked.map(({ info }) => ({ ean: info._ean, sku: info._sku, unit: info._unit }));

/** Some products share their number, and some have no bar code: only both together tell them apart. */
export const isSameProduct = (a: SalesInfo, b: SalesInfo) =>
  `${a._sku} ${a._ean}` === `${b._sku} ${b._ean}`;

/** Of what was picked, only what a list holds can be taken out of it. */
export const pickedAmong = (picked: ISalesRecord[], rows: ISalesRecord[]): ISalesRecord[] =>
  picked.filter((row) => rows.some(({ info }) => isSameProduct(info, row.info)));

/** Into the selection, or out of it. */
export const toggleProduct = (picked: ISalesRecord[], row: ISalesRecord): ISalesRecord[] => {
  const rest = picked.filter(({ info }) => !isSameProduct(info, row.info));
  return rest.length === picked.length ? [...picked, row] : rest;
};

/** The lists page's orders, by their place in the choice. */
export const listOrders: { label: string; compare(a: ICustomList, b: ICustomList): number }[] = [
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

/** As the service keeps it: UTC, without saying so. */
export const toExpiry = (date: Date) => date.toISOString().slice(0, 19);

export function fromExpiry(text?: string): Date | undefined {
  const date = text ? new Date(/Z|[+-]\d\d:?\d\d$/.test(text) ? text : `${text}Z`) : undefined;
  return date && !Number.isNaN(date.getTime()) ? date : undefined;
}
