import type { IInvoiceItem, IProduct } from '@mobile/ondra-br-common-components';

/** What was read to count a product: its own bar code, its product number, or the bar code of a whole pack. */
export type EntryType = 'ean' | 'sku' | 'dun14';

/** How the product under count was opened. Lies on the device: a changed shape must still read old records. */
export interface EntryRecord {
  /** What was scanned or typed. From the status list: the product's number, or its bar code for a pack. */
  code?: string;
  typeCode?: EntryType;
  /** False when the status list has opened the product, without a scan. */
  initRouter?: boolean;
}

/**
 * A counted line of the invoice, with all that the service says of it. Lies on the device and in the service's cache,
 * where phones of older versions read it too.
 */
export interface CountedItem extends Omit<IInvoiceItem, 'sku'> {
  /** Phones write a number, the service may give a text: `skuOf` reads both. */
  sku: number | string;
  ean: string;
  /** How many `basicUnit` are in one unit of the invoice. */
  packageQuantity?: string;
  basicUnit?: string;
  /** The product's picture. */
  src?: string;
  /** In the unit of the invoice when a pack was read, else in `basicUnit`. `inInvoiceUnit` reads both. */
  countedItemQuantity: string;
  /** Expiry date as "YYYYMMDD". */
  date?: string;
  /** Marks the line as counted. */
  attempts: 2;
  /** When it was counted, in ISO format. */
  timeAddedList: string;
  /** Less was counted than invoiced. After a recount neither flag is set: its result is final. */
  countIsLower: boolean;
  countIsHigher: boolean;
  entryType?: EntryType;
  /** The pack's bar code, when that was read. */
  dun14: string;
}

/** Two records with the same number are counts of one product. */
export const skuOf = ({ sku }: Pick<CountedItem, 'sku'>): number => Number(sku);

/** An invoice line that nobody has counted. */
export interface UncountedItem extends IInvoiceItem {
  countIsLower: false;
  uncounted: true;
}

/**
 * "first" is the count itself. After "Finalizar contagem" the status list offers the "recount" of single products. Who
 * leaves that list counts on in the pass "first again".
 */
export type Pass = 'first' | 'first again' | 'recount';

/** What was counted of a product when the user pressed a button. */
export interface Count {
  item: IInvoiceItem;
  product: IProduct;
  entry: EntryRecord;
  /**
   * In the unit of `countedItemQuantity`, with what was counted before, but for pieces in the recount. 0 if nothing was
   * typed.
   */
  total: number;
  /** The product's earlier record. */
  previous?: CountedItem;
  /** `previous` has arrived since the product was opened: the user may have counted the same pieces again. */
  isPreviousUnseen?: boolean;
  pass: Pass;
}
