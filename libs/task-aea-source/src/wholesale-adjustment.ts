import type { ITask } from '@mobile/ondra-br-common-components';

/** A task to correct the recorded stock of a wholesale product. Three people take part: see `Flow`. */
export interface IWholesaleAdjustment extends ITask {
  /** The adjustment list of the back office to which the task belongs, by id and name. */
  fk_stock_adjust_list?: string;
  list_name?: string;
  /** Whether the product is sold by weight: quantities then have three decimals. */
  weight_variable?: boolean;
  /** The recorded stock when the product was counted. */
  stock_freezed?: number;
  /** The difference between count and recorded stock, in units and in reais. The service works both out. */
  stock_difference?: number | null;
  financial_value?: number | null;
  /** The directory login of the person who closed the task. */
  user_ad_closed?: string;
}
