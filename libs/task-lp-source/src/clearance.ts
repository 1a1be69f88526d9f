import type { ITask } from '@mobile/ondra-br-common-components';

/** A task: old stock is to be sold off at a lower price. */
export interface IClearance extends ITask {
  /** The product has been on clearance before. */
  is_repeated?: boolean;
  /** The price for old stock, a decimal number as text. */
  aging_price?: string | null;
  start_stock?: number | string | null;
  /** Percent. */
  promo_discount?: number;
  /** What the store answered. */
  shelf_qty?: number;
  picture?: string;
}
