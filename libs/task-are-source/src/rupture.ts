import type { IUndelivered } from '@mobile/task-kind';

/** An alert: an online order left without a product, or with another in its place. */
export interface IRupture extends IUndelivered {
  is_product_replaced?: boolean;
  substitute_product_ean?: string;
  substitute_product_sku?: string;
}
