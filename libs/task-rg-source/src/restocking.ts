import type { ITask } from '@mobile/ondra-br-common-components';

/** A task: the shelf needs more of a product. */
export interface IRestocking extends ITask {
  /** How the product stood when the task was raised: sold out, on offer, near its expiry date. */
  flag_no_stock?: boolean;
  flag_promo?: boolean;
  flag_date_critical?: boolean;
  /** The user has scanned the product that went to the shelf. */
  is_scanned?: boolean;
  /** How many boxes went to the shelf. */
  qtdy_replenished?: number;
}
