import type { ITask } from '@mobile/ondra-br-common-components';

/** The recorded stock of a wholesale product is wrong. Three people of the store agree on what it should be. */
export interface IWholesaleAdjustment extends ITask {
  /** The adjustment list that raised it, with its name. */
  fk_stock_adjust_list?: string;
  list_name?: string;
  /** Sold by weight: quantities have three decimals. */
  weight_variable?: boolean;
  /** The recorded stock when the product was counted. */
  stock_freezed?: number;
  /** What the count came to, as the service works it out. */
  stock_difference?: number | null;
  financial_value?: number | null;
  /** The login of whoever closed it. */
  user_ad_closed?: string;
}
