import type { ITask } from '@mobile/ondra-br-common-components';

/** A task: old stock is to be sold off at a lower price. */
export interface IClearance extends ITask {
  /** The product has been on clearance before. */
  is_repeated?: boolean;
  /** The price for old stock, a decimal number as text. */
  aging_price?: string | null;
  /** The stock when the clearance began. */
  start_stock?: number | string | null;
  /** Percent. */
  promo_discount?: number;
  /** How many the store found on the shelf. */
  shelf_qty?: number;
  /** The address of the store's photo. */
  picture?: string;
}
