import { parseNumber } from '@mobile/platform';
import {
  asText,
  FAILED_ROWS,
  type ISalesAggregate,
  type ISalesController,
  keepRecords,
  parseInfo,
} from '@mobile/sales-module';

/** What a store sold of one service: with all of its products, or with one. */
export interface ServiceRow extends ISalesAggregate {
  service_id: string;
  service_name?: string;
  /** Id and name once more, under the names that the sales screens read. */
  invoice_type: string;
  invoice_description?: string;
  /** What the services were sold for, in reais. */
  gross: number;
  /** How many were sold; `qtdy_items` is the same for the sales screens. */
  qtdy?: number;
  qtdy_items?: number;
  /** What the store's products were sold for: the penetration rate is a share of it. */
  total_gross?: number;
}

type Sent = Omit<ServiceRow, 'invoice_type' | 'invoice_description' | 'qtdy_items'>;

/** Gives services the members that the sales screens read. All that isn't known of services is 0. */
export const formatterServices = ({ sales }: { sales?: Sent[] }): ServiceRow[] =>
  (sales ?? []).map((sale) => ({
    ...sale,
    fk_invoice_type: '',
    invoice_description: sale.service_name,
    invoice_type: sale.service_id,
    gross: sale.gross,
    qtdy_items: sale.qtdy,
    gross_discount: 0,
    net: 0,
    mass: 0,
    clients: 0,
    average_ticket: 0,
    margin: 0,
    current: 0,
  }));

const asNumber = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

/** An entry that is no record is left out: it must not cost the user all others. */
export function parseServices(data: unknown): { success: boolean; rows: ServiceRow[] } {
  // A text is a web server's index page. An empty answer has no rows.
  if (typeof data === 'string' && data) return { ...FAILED_ROWS, rows: [] };
  const sales = keepRecords(data).map((row) => ({
    ...row,
    service_id: asText(row.service_id) ?? '',
    service_name: asText(row.service_name),
    gross: parseNumber(row.gross) ?? 0,
    qtdy: parseNumber(row.qtdy),
    total_gross: parseNumber(row.total_gross),
    info: parseInfo(row.info),
  }));
  return { success: true, rows: formatterServices({ sales }) };
}

const timeOf = ({ info }: ServiceRow) => Date.parse(info._lastUpdate ?? '') || 0;

/** Newest first. */
export const sortByLastSale = (rows: ServiceRow[]): ServiceRow[] =>
  [...rows].sort((a, b) => timeOf(b) - timeOf(a));

/** The sales engine only adds members to the rows that it is given, so they are still services. */
export const servicesOf = ({ sales }: ISalesController) => sales as ServiceRow[] | undefined;

export interface ServiceGroup {
  name: string;
  /** The service's rows, under the name that other apps know. */
  invoices: ServiceRow[];
  /** What they were sold for, in reais. */
  filteredTotal: number;
}

/** Ids that are whole numbers come first, as always in an object. */
export function aggregateInvoiceServices({ data }: { data: ServiceRow[] }): ServiceGroup[] {
  const groups: Record<string, ServiceGroup> = Object.create(null);
  for (const row of data) {
    const name = row.invoice_description ?? '';
    groups[row.invoice_type] ??= { name, invoices: [], filteredTotal: 0 };
    const group = groups[row.invoice_type] as ServiceGroup;
    group.invoices.push({ ...row });
    group.filteredTotal += row.gross;
  }
  return Object.values(groups);
}

/** The sum of a field, where it is a number. */
export const getTotal = <Key extends string>({
  list,
  prop,
}: {
  list?: Partial<Record<Key, unknown>>[];
  prop: Key;
}): number | undefined => list?.reduce((sum, row) => sum + (asNumber(row[prop]) ?? 0), 0);
