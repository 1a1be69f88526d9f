import type { IInvoiceItem, IProduct } from '@mobile/ondra-br-common-components';

/** By the product's own bar code, by its number, or by the bar code of a whole pack. */
export type EntryType = 'ean' | 'sku' | 'dun14';

/** How the product under count was opened. Lies on the device: a changed shape must still read what is there. */
export interface EntryRecord {
  code?: string;
  typeCode?: EntryType;
  /** False when the status list has opened the product, without a scan. */
  initRouter?: boolean;
}

/**
 * A counted line of the invoice, with all that the service says of the line. Lies on the device and in the service's
 * cache, where phones of older versions read it too.
 */
export interface CountedItem extends Omit<IInvoiceItem, 'sku'> {
  /** Phones write a number; the service may give it back as a text. `skuOf` reads it. */
  sku: number | string;
  ean: string;
  /** How many `basicUnit` make one unit of the invoice. */
  packageQuantity?: string;
  basicUnit?: string;
  src?: string;
  /** In the unit of the invoice when a pack was read, else in `basicUnit`. */
  countedItemQuantity: string;
  /** The expiry date as "YYYYMMDD". */
  date?: string;
  /** Says that it has been counted. */
  attempts: 2;
  /** ISO text. */
  timeAddedList: string;
  countIsLower: boolean;
  countIsHigher: boolean;
  entryType?: EntryType;
  /** The pack's bar code, when that was read. */
  dun14: string;
}

/** By this, the records of one product know each other. */
export const skuOf = ({ sku }: Pick<CountedItem, 'sku'>): number => Number(sku);

/** A line that nobody has counted. */
export interface UncountedItem extends IInvoiceItem {
  countIsLower: false;
  uncounted: true;
}

/** "first again" comes after a look at the status list. */
export type Pass = 'first' | 'first again' | 'recount';

/** What was counted of a product, at the moment at which the user says so. */
export interface Count {
  item: IInvoiceItem;
  product: IProduct;
  entry: EntryRecord;
  /** What was counted before is in it. */
  total: number;
  /** The product's record, when it has been counted before. */
  previous?: CountedItem;
  /** That has come since the product was opened: who couldn't see it may have counted the same pieces again. */
  isNews?: boolean;
  pass: Pass;
}
