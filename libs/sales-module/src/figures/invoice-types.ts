import type { InvoiceEntry } from '../records';
import { measureByCode } from './measures';

/** The ways in which something is sold ("Tipo de venda"), by the service's word for each. */
interface InvoiceType {
  label: string;
  /** In the list of shares. Sale types without one stand last. */
  position?: number;
  color?: string;
}

const TYPES: Record<string, InvoiceType> = {
  wholesale: { label: 'Atacado', position: 1, color: '#EB4849' },
  pdv: { label: 'Varejo', position: 2, color: '#11A279' },
  digital: { label: 'Digital', position: 3, color: '#4A96FF' },
  other: { label: 'Outros', position: 4, color: '#000' },
  centralized_sale: { label: 'Venda Centralizada', position: 5, color: '#FF953B' },
  external_sales: { label: 'Venda Externa' },
  telesales: { label: 'Televendas' },
};

const column = <Key extends keyof InvoiceType>(key: Key) =>
  Object.fromEntries(
    Object.entries(TYPES).flatMap(([type, { [key]: value }]) =>
      value === undefined ? [] : [[type, value]],
    ),
  ) as Partial<Record<string, NonNullable<InvoiceType[Key]>>>;

// Other apps rely on the names of all tables in this file.
export const invoiceTypeConversion = column('label');
export const orderSortedSales = column('position');
export const invoiceTypeColorsGraph = column('color');

/** The filter "Tipo de venda" keeps an index into this list. */
export const ISalesTypeMap = [
  'todos',
  'atacado',
  'varejo',
  'digital',
  'telesales',
  'external_sales',
];

/** The service's word for each entry. Despite the name, these are no labels. */
export const invoiceTypeLabels: Partial<Record<string, string>> = {
  atacado: 'wholesale',
  varejo: 'pdv',
  digital: 'digital',
  telesales: 'telesales',
  external_sales: 'external_sales',
};

/** The service's word for the filter's index; nothing for "Todos". */
export const invoiceTypeOf = (salesType = 0): string | undefined =>
  invoiceTypeLabels[ISalesTypeMap[salesType] ?? ''];

export interface InvoiceGroup {
  /** The service's word for the sale type. */
  name: string;
  /** `current` is the figure of the asked measure, and `filteredTotal` their sum. */
  invoices: (InvoiceEntry & { current: number })[];
  filteredTotal: number;
}

/** Adds up a row's sales by sale type. `filter` is the measure. */
export function aggregateInvoiceSales({
  data = [],
  filter,
}: {
  data?: InvoiceEntry[];
  filter: number;
}): InvoiceGroup[] {
  const measure = measureByCode(filter);
  // Margins can't be added up: their masses are.
  const key = measure?.sharesKey ?? measure?.key;
  const groups = new Map<string, InvoiceGroup>();
  for (const invoice of data) {
    const name = invoice.invoice_type;
    const group = groups.get(name) ?? { name, invoices: [], filteredTotal: 0 };
    const current = (key && invoice[key]) || 0;
    group.invoices.push({ ...invoice, current });
    group.filteredTotal += current;
    groups.set(name, group);
  }
  return [...groups.values()];
}
