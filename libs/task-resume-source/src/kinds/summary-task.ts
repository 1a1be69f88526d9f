import type { ITask } from '@mobile/ondra-br-common-components';

/** A task of any kind, with all fields that the lists of the summary read. */
export interface ISummaryTask extends ITask {
  weight_variable?: boolean;

  // Restocking (`rg`); lost sales (`apv`) and ruptures (`are`) have the first of them.
  flag_no_stock?: boolean;
  flag_promo?: boolean;
  flag_date_critical?: boolean;

  // Ruptures (`are`)
  is_product_replaced?: boolean;

  // Expiry (`av`, `amv`)
  date_validity?: string;

  // Minimum stocks (`aem`)
  minimum_stock_proposed?: string | number;

  // A competitor's prices (`apc`)
  competitor_description?: string;
  price_competitor?: number;
  is_promotion?: boolean;

  // Requests for other prices (`sap`)
  request?: { motive_type?: string };

  // Price audits (`lcm`): what the product is, and which prices have changed (`ELCMPriceType`)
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
