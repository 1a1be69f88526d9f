import type {
  IInvoiceConsult,
  IInvoiceFinish,
  IInvoiceItem,
} from '@mobile/ondra-br-common-components';
import { linesByProduct, productKey } from '../invoice/joined-lines';
import type { CountedItem, UncountedItem } from './counted-item';
import type { ReturnedItem } from './returned-lines';
import { inInvoiceUnit, isWeight, parseDecimal, roundQuantity } from './units';

/** Only our screens read these. The client takes out some more. */
const CLIENT_ONLY_MEMBERS = ['countIsHigher', 'entryType', 'src', 'basicUnit', 'ean', 'dun14'];

type Row = Partial<CountedItem> | UncountedItem | ReturnedItem;

/** In the unit of the invoice; nothing of an uncounted product. */
function countedQuantity(row: Row): number {
  const recorded = parseDecimal((row as Partial<CountedItem>).countedItemQuantity) || 0;
  // Pieces whose pack has no known size can't be turned into packs: their number goes out as it is.
  return ('uncounted' in row ? recorded : inInvoiceUnit(row)) || recorded;
}

/**
 * How much of a line the store takes in, in the unit of the invoice. A weight may be a little above the invoice; with
 * more whole kilos than invoiced, only the invoiced weight counts. Too many pieces never get here: the count screen
 * records none.
 */
export function acceptedQuantity(line: Row, counted = countedQuantity(line)): string {
  const invoiced = parseDecimal(line.invoiceItemQuantity);
  const isTooHeavy = isWeight(line) && Math.floor(counted) > Math.floor(invoiced);
  return (isTooHeavy ? invoiced : counted).toFixed(3);
}

/**
 * A line as the service wants it, with its other members as the invoice gave them: the service's cache may have turned
 * numbers into texts.
 */
function detailOf(row: Row, line: object, counted: number): object {
  const { packageQuantity, date: expiryDay, refusalReasonCode } = row as CountedItem & ReturnedItem;
  const addedHere = Object.entries({ packageQuantity, date: expiryDay, refusalReasonCode });
  const detail = {
    ...row,
    ...line,
    ...Object.fromEntries(addedHere.filter(([, value]) => value !== undefined)),
  };
  const sentMembers = Object.entries(detail).filter(
    ([name]) => !CLIENT_ONLY_MEMBERS.includes(name),
  );
  return {
    ...Object.fromEntries(sentMembers),
    sku: [String(row.sku)], // the service wants a list
    countedItemQuantity: acceptedQuantity(detail, counted),
  };
}

/** What was counted of a product fills its lines from the first on. So what goes back stands on the last ones. */
function detailsOf(row: Row, lines: (Row | IInvoiceItem)[] = [row]): object[] {
  let rest = Number(acceptedQuantity(row));
  return lines.map((line, index) => {
    const invoiced = parseDecimal(line.invoiceItemQuantity);
    const isFull = rest >= invoiced && index < lines.length - 1;
    const counted = isFull ? invoiced : rest;
    rest = roundQuantity(rest - counted);
    return detailOf(isFull ? { ...row, refusalReasonCode: undefined } : row, line, counted);
  });
}

type InvoiceHead = IInvoiceConsult['details'][number];

interface FoundInvoice {
  details: InvoiceHead | undefined;
  lines: IInvoiceItem[];
}

/** In every decision: which invoice it is about, and who decides. */
export const decisionFields = (invoice: Partial<InvoiceHead> | undefined, userAD = '') => ({
  companyCode: invoice?.companyCode ?? '',
  centerCode: invoice?.centerCode ?? '',
  invoiceNumber: invoice?.invoiceNumber ?? '',
  purchaseNumber: invoice?.purchaseNumber ?? '',
  user: userAD.toUpperCase(),
});

/** Takes an invoice in: the whole products, then the returned ones, with a reason and what the store keeps. */
export function finishBody(
  { details, lines }: FoundInvoice,
  counted: CountedItem[],
  returned: ReturnedItem[],
  userAD?: string,
): IInvoiceFinish {
  const skus = new Set(returned.map(({ sku }) => String(sku)));
  const products = linesByProduct(lines);
  return {
    ...decisionFields(details, userAD),
    supplierCnpj: details?.supplierCnpj ?? '',
    invoiceSerie: details?.invoiceSerie ?? '',
    NfDetail: [...counted.filter(({ sku }) => !skus.has(String(sku))), ...returned].flatMap((row) =>
      detailsOf(row, products.get(productKey(row))),
    ),
  };
}
