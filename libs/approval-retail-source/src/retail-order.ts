import { gatewayApprovals } from '@mobile/approval-kind';

export interface IApprovalRetailProduct {
  product_description?: string;
  product_id?: string;
  quantity?: number;
  product_unit?: string;
  price_unit?: number;
  price_total?: number;
}

/** What the stores are about to order. */
export interface IApprovalRetail {
  order_id?: string;
  /** By which the gateway knows it. */
  hash?: string;
  client_description?: string;
  client_id?: string;
  store?: string;
  /** As all its prices, in reais. */
  order_value?: number;
  order_quantity_products?: number | string;
  created_at?: string;
  shipping_date?: string;
  created_by?: string;
  payment_condition?: string;
  dde_order?: number | string;
  dde_current?: number | string;
  products?: IApprovalRetailProduct[];
}

export const retailOrders = gatewayApprovals<IApprovalRetail>({
  name: 'retail',
  cacheKey: '@approvalRetailmodule',
  via: 'shared',
});
