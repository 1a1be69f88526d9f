import type { IUndelivered } from '@mobile/task-kind';

/** An alert: the store sold less of a product than expected, or ordered goods were not delivered. */
export interface ILostSale extends IUndelivered {
  /** The least that the store was expected to sell. */
  minimum_qty_sale?: number;
}
