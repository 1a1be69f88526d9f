import type { ITask } from '@mobile/ondra-br-common-components';

/**
 * A task: the recorded stock of a product is wrong. The store counts the product, and its manager has the record put
 * right.
 */
export interface IStockAdjustment extends ITask {
  /** Where the ERP keeps the product's stock, such as "0001". */
  stock_origin?: string;
  /** Sold by weight: quantities have three decimals. */
  weight_variable?: boolean;
  /** The counts in force. Missing before the first count, set to 0 when a recount is asked for. */
  current_count_sales_hall?: number;
  current_count_deposit?: number;
}
