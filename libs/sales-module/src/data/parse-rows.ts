import { isRecord } from '@mobile/platform';
import type { InvoiceEntry, ISalesAggregate, Measures, SalesInfo } from '../records';

export interface Rows {
  success: boolean;
  rows: ISalesAggregate[];
}

export const FAILED_ROWS: Rows = { success: false, rows: [] };

export const keepRecords = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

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

const NUMBERS = ['_id', '_flagId', '_regionId', '_sectorId', '_sectionId', '_idIntegration'];

/** Ids may come as texts. Addresses, rights and filters compare them as numbers. */
const asNumber = (value: unknown) =>
  typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value;

export function parseInfo(info: unknown): SalesInfo {
  const parsed = isRecord(info) ? { ...info } : {};
  for (const key of TEXTS) if (key in parsed) parsed[key] = asText(parsed[key]);
  for (const key of NUMBERS) if (key in parsed) parsed[key] = asNumber(parsed[key]);
  if ('_tags' in parsed)
    parsed._tags = Array.isArray(parsed._tags) ? parsed._tags.map(asNumber) : [];
  return parsed;
}

/** Makes every figure a number, 0 for what is none. A plain loop, since an answer has tens of thousands of figures. */
function parseFigures(block: Record<string, unknown>): Measures {
  const figures: Record<string, number> = {};
  for (const key of Object.keys(block)) figures[key] = Number(block[key]) || 0;
  return figures;
}

const parseMeasures = (block: unknown) => (isRecord(block) ? parseFigures(block) : undefined);

const parseInvoice = (invoice: Record<string, unknown>): InvoiceEntry =>
  Object.assign(parseFigures(invoice), {
    invoice_type: asText(invoice.invoice_type) ?? '',
    invoice_description: asText(invoice.invoice_description),
  });

/** An entry that is no record is left out: it must not cost the user all others. */
export function parseRows(data: unknown): Rows {
  // A text is a web server's index page. An empty answer has no rows.
  if (typeof data === 'string' && data) return FAILED_ROWS;
  const rows = keepRecords(data).map(({ info, indicators, invoiceTypes, ...row }) => ({
    ...row,
    info: parseInfo(info),
    ...(isRecord(indicators) && {
      indicators: { today: parseMeasures(indicators.today), past: parseMeasures(indicators.past) },
    }),
    invoiceTypes: keepRecords(invoiceTypes).map(parseInvoice),
  }));
  return { success: true, rows };
}
