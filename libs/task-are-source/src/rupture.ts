import type { ITask } from '@mobile/ondra-br-common-components';

/** An online order left without an item, or with another product in its place. */
export interface IRupture extends ITask {
  is_product_replaced?: boolean;
  substitute_product_ean?: string;
  substitute_product_sku?: string;
  qty_sale?: number;
  qtd_undelivered?: number;
  /** Visits of online shoppers. */
  lost_sales?: number;
}
