import { isRecord } from '@mobile/platform';
import type { InvoiceEntry, ISalesAggregate, Measures, SalesInfo } from '../records';

export interface Rows {
  success: boolean;
  rows: ISalesAggregate[];
}

export const FAILED: Rows = { success: false, rows: [] };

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

const NUMBERS = ['_id', '_flagId', '_regionId', '_sectorId', '_sectionId', '_idIntegration'];

/** Ids may come as texts. Addresses, rights and filters compare them as numbers. */
const asNumber = (value: unknown) =>
  typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value;

export function readInfo(info: unknown): SalesInfo {
  const given = isRecord(info) ? { ...info } : {};
  for (const key of TEXTS) if (key in given) given[key] = asText(given[key]);
  for (const key of NUMBERS) if (key in given) given[key] = asNumber(given[key]);
  if ('_tags' in given) given._tags = Array.isArray(given._tags) ? given._tags.map(asNumber) : [];
  return given;
}

/** Makes every figure a number, 0 for what is none. A plain loop, since an answer has tens of thousands of figures. */
function figuresIn(block: Record<string, unknown>): Measures {
  const figures: Record<string, number> = {};
  for (const key of Object.keys(block)) figures[key] = Number(block[key]) || 0;
  return figures;
}

const readMeasures = (block: unknown) => (isRecord(block) ? figuresIn(block) : undefined);

const readInvoice = (invoice: Record<string, unknown>): InvoiceEntry =>
  Object.assign(figuresIn(invoice), {
    invoice_type: asText(invoice.invoice_type) ?? '',
    invoice_description: asText(invoice.invoice_description),
  });

/** The rows of an answer. An entry that is no record is left out: it must not cost the user all others. */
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
