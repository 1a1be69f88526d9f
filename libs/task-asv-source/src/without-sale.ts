import type { ITask } from '@mobile/ondra-br-common-components';

/** An alert: nobody has bought the product for some days. */
export interface IWithoutSale extends ITask {
  last_sale_date?: string;
  last_product_replacement_date?: string;
}
