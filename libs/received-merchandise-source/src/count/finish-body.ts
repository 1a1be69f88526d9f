import type {
  IInvoiceConsult,
  IInvoiceFinish,
  IInvoiceItem,
} from '@mobile/ondra-br-common-components';
import { findItemBySku } from '../invoice/find-item';
import type { CountedItem, UncountedItem } from './counted-item';
import type { ReturnedItem } from './returned-lines';
import { inInvoiceUnit, isWeight, parseDecimal } from './units';

/** Only our screens read these. The client takes out some more. */
const CLIENT_ONLY_MEMBERS = [
  'countIsHigher',
  'entryType',
  'src',
  'basicUnit',
  'ean',
  'dun14',
  'lineKey',
];

type Line = Partial<CountedItem> | UncountedItem | ReturnedItem;

/**
 * How much of a line the store takes in, in the unit of the invoice: nothing of an uncounted line. A weight may be a
 * little above the invoice; with more whole kilos than invoiced, only the invoiced weight counts. Too many pieces never
 * get here: the count screen records none.
 */
export function acceptedQuantity(line: Line): string {
  const recorded = parseDecimal((line as Partial<CountedItem>).countedItemQuantity) || 0;
  // Pieces whose pack has no known size can't be turned into packs: their number goes out as it is.
  const counted = ('uncounted' in line ? recorded : inInvoiceUnit(line)) || recorded;
  const invoiced = parseDecimal(line.invoiceItemQuantity);
  const isTooHeavy = isWeight(line) && Math.floor(counted) > Math.floor(invoiced);
  return (isTooHeavy ? invoiced : counted).toFixed(3);
}

/**
 * A counted line, with its other members as the invoice gave them: the service's cache may have turned numbers into
 * texts.
 */
function asInvoiced(line: Line, items: IInvoiceItem[]): object {
  if ('uncounted' in line) return line; // it still is the invoice's line
  const {
    packageQuantity,
    date: expiryDay,
    refusalReasonCode,
  } = line as CountedItem & ReturnedItem;
  const addedHere = Object.entries({ packageQuantity, date: expiryDay, refusalReasonCode });
  return {
    ...line,
    ...findItemBySku(items, Number(line.sku)),
    ...Object.fromEntries(addedHere.filter(([, value]) => value !== undefined)),
  };
}

/** A line as the service wants it. */
function detailOf(line: Line, items: IInvoiceItem[]): object {
  const sentMembers = Object.entries(asInvoiced(line, items)).filter(
    ([name]) => !CLIENT_ONLY_MEMBERS.includes(name),
  );
  return {
    ...Object.fromEntries(sentMembers),
    sku: [String(line.sku)], // the service wants a list
    countedItemQuantity: acceptedQuantity(line),
  };
}

type InvoiceHead = IInvoiceConsult['details'][number];

interface FoundInvoice {
  details: InvoiceHead | undefined;
  items: IInvoiceItem[];
}

/** In every decision: which invoice it is about, and who decides. */
export const decisionFields = (invoice: Partial<InvoiceHead> | undefined, userAD = '') => ({
  companyCode: invoice?.companyCode ?? '',
  centerCode: invoice?.centerCode ?? '',
  invoiceNumber: invoice?.invoiceNumber ?? '',
  purchaseNumber: invoice?.purchaseNumber ?? '',
  user: userAD.toUpperCase(),
});

/** Takes an invoice in: the whole lines, then the returned ones, each with its reason and what the store keeps. */
export function finishBody(
  { details, items }: FoundInvoice,
  counted: CountedItem[],
  returned: ReturnedItem[],
  userAD?: string,
): IInvoiceFinish {
  const skus = new Set(returned.map(({ sku }) => String(sku)));
  return {
    ...decisionFields(details, userAD),
    supplierCnpj: details?.supplierCnpj ?? '',
    invoiceSerie: details?.invoiceSerie ?? '',
    NfDetail: [...counted.filter(({ sku }) => !skus.has(String(sku))), ...returned].map((line) =>
      detailOf(line, items),
    ),
  };
}
