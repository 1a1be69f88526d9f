import type { IUndelivered } from '@mobile/task-kind';

/** Less of the product was sold than the store should have, or ordered goods were not delivered. */
export interface ILostSale extends IUndelivered {
  minimum_qty_sale?: number;
}
