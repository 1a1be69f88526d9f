import type { ServiceRow } from '../../figures/service-rows';
import { path as root } from '../../path';

const encodeServiceType = (id: string) => encodeURIComponent(id.toLowerCase());

/** The page with the products that a store's service was sold with: ".../storeId=31&type=combo%20casa". */
export const productsAddress = (store = '', type = ''): string =>
  `${root}/products/productsByStore/storeId=${store}&type=${encodeServiceType(type)}`;

const TYPE = /type=([^&]*)/;

/** The id of the service that an address names, in small letters. */
export function parseServiceType(path: string): string {
  const [, type = ''] = path.match(TYPE) ?? [];
  try {
    return decodeURIComponent(type).toLowerCase();
  } catch {
    return type;
  }
}

export const replaceServiceType = (path: string, type: string): string =>
  path.replace(TYPE, () => `type=${encodeServiceType(type)}`);

/** `type` is a service's id in small letters. Rows have that id as `invoice_type`. */
export const isOfType = (type: string) => (row: ServiceRow) =>
  row.invoice_type.toLowerCase() === type;

/** A chip for each service, the open one first. */
export function serviceTabsOf(rows: ServiceRow[], type: string): { id: string; label?: string }[] {
  const names = new Map(rows.map((row) => [row.invoice_type, row.invoice_description]));
  const chips = [...names].map(([id, label]) => ({ id, label }));
  const isOpen = ({ id }: { id: string }) => id.toLowerCase() === type;
  return [...chips.filter(isOpen), ...chips.filter((chip) => !isOpen(chip))];
}
