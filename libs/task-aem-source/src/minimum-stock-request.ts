import type { ITask } from '@mobile/ondra-br-common-components';

/** A store's request for another minimum stock. Its figures are texts, as the product service writes them. */
export interface IMinimumStockRequest extends ITask {
  /** The minimums are in sale units. */
  minimum_stock_current?: string;
  minimum_stock_proposed?: string;
  /** What the central team has approved. */
  minimum_stock_approved?: string;
  /** The stock location in the ERP, such as "0001". */
  stock_origin?: string;
  /** Whether the product is sold by weight. */
  weight_variable?: boolean;
  /** Whether the product has sold before. */
  already_sale?: boolean;
  /** "Frequência de Pedido": shown and sent on as the product service gave it. */
  order_frequency?: string;
  /** What the ERP expects to sell in a week. */
  forecast_value?: string;
  /** How much broke or was lost (quebra). */
  break_qtdy?: string;
  /** Sale units in a purchase pack. */
  packing_qtdy?: string;
  /** The unit in which the store orders, such as "CX". */
  purchase_unit?: string;
  /** What a day sells, on the average of a month. */
  daily_sales?: number;
  /** For how many days the minimum lasted when the request was made. */
  dde_actual?: string;
}
