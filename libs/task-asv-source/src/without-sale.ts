import type { ITask } from '@mobile/ondra-br-common-components';

/** An alert: nobody has bought the product for some days. */
export interface IWithoutSale extends ITask {
  last_sale_date?: string;
  /** When goods last came in, as far as the alert knows. */
  last_product_replacement_date?: string;
}
