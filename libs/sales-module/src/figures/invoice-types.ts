import type { InvoiceEntry } from '../records';
import { measureOf } from './measures';

interface InvoiceType {
  label: string;
  /** In the list of shares; those without one stand last. */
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

export const invoiceTypeConversion = column('label');
export const orderSortedSales = column('position');
export const invoiceTypeColorsGraph = column('color');

/** What the filter's sale types are called, by their place in its list. */
export const ISalesTypeMap = [
  'todos',
  'atacado',
  'varejo',
  'digital',
  'telesales',
  'external_sales',
];

/** The service's own word for them. */
export const invoiceTypeLabels: Partial<Record<string, string>> = {
  atacado: 'wholesale',
  varejo: 'pdv',
  digital: 'digital',
  telesales: 'telesales',
  external_sales: 'external_sales',
};

/** Nothing for "Todos", which restricts nothing. */
export const invoiceOf = (salesType = 0): string | undefined =>
  invoiceTypeLabels[ISalesTypeMap[salesType] ?? ''];

export interface InvoiceGroup {
  name: string;
  invoices: (InvoiceEntry & { current: number })[];
  filteredTotal: number;
}

export function aggregateInvoiceSales({
  data = [],
  filter,
}: {
  data?: InvoiceEntry[];
  filter: number;
}): InvoiceGroup[] {
  const measure = measureOf(filter);
  // Margins can't be added up: their masses are.
  const key = measure?.splitBy ?? measure?.key;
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
