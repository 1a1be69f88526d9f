import type { ITask } from '@mobile/ondra-br-common-components';

/**
 * A store asks for another minimum of a product in the ERP. Figures are texts as the product service writes them, in
 * sale units.
 */
export interface IMinimumStockRequest extends ITask {
  minimum_stock_current?: string;
  minimum_stock_proposed?: string;
  /** By the central team, which also closes the request. */
  minimum_stock_approved?: string;
  stock_origin?: string;
  /** Sold by weight. */
  weight_variable?: boolean;
  already_sale?: boolean;
  order_frequency?: string;
  /** What the ERP expects to sell in a week. */
  forecast_value?: string;
  break_qtdy?: string;
  /** Sale units in a purchase pack. */
  packing_qtdy?: string;
  purchase_unit?: string;
  daily_sales?: number;
  /** The days that the minimum lasted when the request was made. */
  dde_actual?: string;
}
