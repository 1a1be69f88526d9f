import type { ITask } from '@mobile/ondra-br-common-components';

/** A task: the shelf needs more of a product. */
export interface IRestocking extends ITask {
  flag_no_stock?: boolean;
  flag_promo?: boolean;
  flag_date_critical?: boolean;
  is_scanned?: boolean;
  /** Boxes. */
  qtdy_replenished?: number;
}
