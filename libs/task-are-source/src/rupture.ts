import type { IUndelivered } from '@mobile/task-kind';

/** An online order left without an item, or with another product in its place. */
export interface IRupture extends IUndelivered {
  is_product_replaced?: boolean;
  substitute_product_ean?: string;
  substitute_product_sku?: string;
}
