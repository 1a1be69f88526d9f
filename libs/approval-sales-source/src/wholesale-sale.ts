import { type GatewayService, gatewayApprovals } from '@mobile/approval-kind';

export interface IApprovalSalesProduct {
  product_id?: string;
  product_description?: string;
  quantity?: number;
  product_unit?: string;
  price_unit?: number;
  price_total_with_discount?: number;
  price_total_without_discount?: number;
  discount_percent?: number;
}

/** What a customer would buy at a discount that somebody has to agree to. */
export interface IApprovalSales {
  /** By which the gateway knows it. */
  hash?: string;
  order_id?: string;
  client_id?: string;
  client_description?: string;
  store?: string;
  created_at?: string;
  created_by?: string;
  /** As all its prices, in reais. */
  order_total_with_discount?: number;
  order_total_without_discount?: number;
  order_total_discount?: number;
  order_percent_discount?: number;
  products?: IApprovalSalesProduct[];
}

const sales = gatewayApprovals<IApprovalSales>({
  name: 'sales',
  cacheKey: '@approvalSalesmodule',
  via: 'bare',
});

export const wholesaleSales = {
  ...sales,
  shared: {
    ...sales.shared,
    /** Those of one store: its id comes before the service. */
    initModule: (userAd?: string, store?: string, api?: Partial<GatewayService>, fetch?: boolean) =>
      sales.shared.initModule(userAd, api, fetch, store),
  },
};
