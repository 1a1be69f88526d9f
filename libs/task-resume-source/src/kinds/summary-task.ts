import type { ITask } from '@mobile/ondra-br-common-components';

/** A task of any kind, with all fields that the lists of the summary read. */
export interface ISummaryTask extends ITask {
  flag_no_stock?: boolean;
  flag_promo?: boolean;
  flag_date_critical?: boolean;
  is_product_replaced?: boolean;
  date_validity?: string;
  weight_variable?: boolean;
  minimum_stock_proposed?: string | number;
  competitor_description?: string;
  price_competitor?: number;
  is_promotion?: boolean;
  request?: { motive_type?: string };
  is_inactive?: boolean;
  is_promo?: boolean;
  is_OF3?: boolean;
  price_types?: (number | string)[];
  price_pdv_current_old?: number;
  price_pdv_apd_old?: number;
  price_pdv_club_old?: number;
  price_pdv_current_new?: number;
  price_pdv_apd_new?: number;
  price_pdv_club_new?: number;
}
