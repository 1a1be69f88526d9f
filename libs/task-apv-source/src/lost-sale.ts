import type { ITask } from '@mobile/ondra-br-common-components';

/** Less of the product was sold than the store should have, or ordered goods were not delivered. */
export interface ILostSale extends ITask {
  qty_sale?: number;
  minimum_qty_sale?: number;
  qtd_undelivered?: number;
  /** Visits of online shoppers. */
  lost_sales?: number;
}
