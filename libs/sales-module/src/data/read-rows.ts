import type { InvoiceEntry, ISalesAggregate, Measures, SalesInfo } from '../records';

export interface Rows {
  success: boolean;
  rows: ISalesAggregate[];
}

export const FAILED: Rows = { success: false, rows: [] };

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

export const recordsIn = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

export const asText = (value: unknown) =>
  value === undefined || value === null ? undefined : String(value);

const TEXTS = [
  '_name',
  '_storeIdName',
  '_sectorName',
  '_sectionName',
  '_materialName',
  '_unit',
  '_urlImage',
  '_lastUpdate',
];

export function readInfo(info: unknown): SalesInfo {
  const given = isRecord(info) ? { ...info } : {};
  for (const key of TEXTS) if (key in given) given[key] = asText(given[key]);
  if ('_tags' in given && !Array.isArray(given._tags)) given._tags = [];
  return given;
}

/** Every figure a number, whatever stood in its place. */
const readMeasures = (block: unknown): Measures | undefined =>
  isRecord(block)
    ? Object.fromEntries(Object.entries(block).map(([key, value]) => [key, Number(value) || 0]))
    : undefined;

const readInvoice = ({
  invoice_type,
  invoice_description,
  ...measures
}: object & {
  invoice_type?: unknown;
  invoice_description?: unknown;
}): InvoiceEntry => ({
  ...readMeasures(measures),
  invoice_type: asText(invoice_type) ?? '',
  invoice_description: asText(invoice_description),
});

/** The rows of an answer. What is no row can't be shown, and must not take the others down with it. */
export function readRows(data: unknown): Rows {
  if (typeof data === 'string' && data) return FAILED;
  const rows = recordsIn(data).map(({ info, indicators, invoiceTypes, ...row }) => ({
    ...row,
    info: readInfo(info),
    ...(isRecord(indicators) && {
      indicators: { today: readMeasures(indicators.today), past: readMeasures(indicators.past) },
    }),
    invoiceTypes: recordsIn(invoiceTypes).map(readInvoice),
  }));
  return { success: true, rows };
}
