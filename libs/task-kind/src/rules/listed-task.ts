import type { ITask } from '@mobile/ondra-br-common-components';

/** A task of any kind, with the fields by which only some kinds are filtered and ordered. */
export interface ListedTask extends ITask {
  /** The online order went out with another product. */
  is_product_replaced?: boolean;
  /** Which prices of the product have changed, by `ELCMPriceType`. Services write the types as numbers or as texts. */
  price_types?: (number | string)[];
  is_price_increased?: boolean;
  is_promo?: boolean;
  /** When the expiry date was last collected, and the expiry date: ISO 8601, only the day counts. */
  date_brigade?: string;
  date_validity?: string;
}
