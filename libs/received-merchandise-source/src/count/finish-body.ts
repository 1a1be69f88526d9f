import type {
  IInvoiceConsult,
  IInvoiceFinish,
  IInvoiceItem,
} from '@mobile/ondra-br-common-components';
import { itemOfProduct } from '../invoice/find-item';
import type { CountedItem, UncountedItem } from './counted-item';
import type { ReturnedItem } from './returned-lines';
import { decimal, inInvoiceUnit, isWeight } from './units';

/** What only the screens read, beside the members that the client takes out of every line. */
const OWN_MEMBERS = ['countIsHigher', 'entryType', 'src', 'basicUnit', 'ean', 'dun14', 'lineKey'];

type Line = Partial<CountedItem> | UncountedItem | ReturnedItem;

/** What the store takes, in the unit of the invoice, and no more weight than was invoiced. */
export function acceptedQuantity(line: Line): string {
  const written = decimal((line as Partial<CountedItem>).countedItemQuantity) || 0;
  // Pieces that belong to packs of an unknown size stay what they are.
  const counted = ('uncounted' in line ? written : inInvoiceUnit(line)) || written;
  const invoiced = decimal(line.invoiceItemQuantity);
  const isTooHeavy = isWeight(line) && Math.floor(counted) > Math.floor(invoiced);
  return (isTooHeavy ? invoiced : counted).toFixed(3);
}

/**
 * A counted line with all else as the invoice gave it: where counts are kept for other phones, numbers may have become
 * texts.
 */
function asInvoiced(line: Line, items: IInvoiceItem[]): object {
  if ('uncounted' in line) return line;
  const { packageQuantity, date, refusalReasonCode } = line as CountedItem & ReturnedItem;
  const own = Object.entries({ packageQuantity, date, refusalReasonCode });
  return {
    ...line,
    ...itemOfProduct(items, Number(line.sku)),
    ...Object.fromEntries(own.filter(([, value]) => value !== undefined)),
  };
}

function detailOf(line: Line, items: IInvoiceItem[]): object {
  const kept = Object.entries(asInvoiced(line, items)).filter(
    ([name]) => !OWN_MEMBERS.includes(name),
  );
  return {
    ...Object.fromEntries(kept),
    sku: [String(line.sku)],
    countedItemQuantity: acceptedQuantity(line),
  };
}

type Details = IInvoiceConsult['details'][number];

interface Invoice {
  details: Details | undefined;
  items: IInvoiceItem[];
}

/** Which invoice is decided on, and by whom. */
export const decisionOn = (invoice: Partial<Details> | undefined, userAD = '') => ({
  companyCode: invoice?.companyCode ?? '',
  centerCode: invoice?.centerCode ?? '',
  invoiceNumber: invoice?.invoiceNumber ?? '',
  purchaseNumber: invoice?.purchaseNumber ?? '',
  user: userAD.toUpperCase(),
});

/** Takes the invoice in as it was counted; what is returned stands at the end, each with its reason. */
export function finishBody(
  { details, items }: Invoice,
  counted: CountedItem[],
  returned: ReturnedItem[],
  userAD?: string,
): IInvoiceFinish {
  const skus = new Set(returned.map(({ sku }) => String(sku)));
  return {
    ...decisionOn(details, userAD),
    supplierCnpj: details?.supplierCnpj ?? '',
    invoiceSerie: details?.invoiceSerie ?? '',
    NfDetail: [...counted.filter(({ sku }) => !skus.has(String(sku))), ...returned].map((line) =>
      detailOf(line, items),
    ),
  };
}
