import type { IInvoiceConsult, IInvoiceFinish } from '@mobile/ondra-br-common-components';
import type { CountedItem, UncountedItem } from './counted-item';
import type { ReturnedItem } from './returned-lines';
import { decimal, isPack, isWeight, packSize, unitOf } from './units';

/** What only the screens read. */
const SCREEN_MEMBERS = [
  'attempts',
  'uncounted',
  'timeAddedList',
  'countIsLower',
  'countIsHigher',
  'entryType',
  'src',
  'basicUnit',
  'ean',
  'dun14',
  'line',
];

type Line = Partial<CountedItem> | UncountedItem | ReturnedItem;

/** What the store takes, in the unit of the invoice: pieces become packs, and no more weight than was invoiced. */
export function acceptedQuantity(line: Line): string {
  const { countedItemQuantity, packageQuantity, entryType } = line as Partial<CountedItem>;
  const counted = decimal(countedItemQuantity) || 0;
  const invoiced = decimal(line.invoiceItemQuantity);
  const isByPiece = isPack(unitOf(line)) && /^(ean|sku)$/i.test(entryType ?? '');
  if (isByPiece) return (counted / (packSize(packageQuantity) || 1)).toFixed(3);
  const isTooHeavy = isWeight(line) && Math.floor(counted) > Math.floor(invoiced);
  return (isTooHeavy ? invoiced : counted).toFixed(3);
}

function detailOf(line: Line): object {
  const kept = Object.entries(line).filter(([name]) => !SCREEN_MEMBERS.includes(name));
  return {
    ...Object.fromEntries(kept),
    sku: [String(line.sku)],
    countedItemQuantity: acceptedQuantity(line),
  };
}

type Details = IInvoiceConsult['details'][number];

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
  invoice: Details | undefined,
  counted: CountedItem[],
  returned: ReturnedItem[],
  userAD?: string,
): IInvoiceFinish {
  const skus = new Set(returned.map(({ sku }) => String(sku)));
  return {
    ...decisionOn(invoice, userAD),
    supplierCnpj: invoice?.supplierCnpj ?? '',
    invoiceSerie: invoice?.invoiceSerie ?? '',
    NfDetail: [...counted.filter(({ sku }) => !skus.has(String(sku))), ...returned].map(detailOf),
  };
}
