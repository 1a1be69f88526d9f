import {
  createGatewayApprovalSource,
  type GatewayOrder,
  type GatewayOrderProduct,
} from '@mobile/approval-kind';

export interface IApprovalRetailProduct extends GatewayOrderProduct {
  price_total?: number;
}

/** An order of a store. */
export interface IApprovalRetail extends GatewayOrder<IApprovalRetailProduct> {
  order_value?: number;
  order_quantity_products?: number | string;
  shipping_date?: string;
  payment_condition?: string;
  /** DDE are the days for which a stock lasts. */
  dde_order?: number | string;
  dde_current?: number | string;
}

export const retailOrderSource = createGatewayApprovalSource<IApprovalRetail>({
  urlSegment: 'retail',
  cacheKey: '@approvalRetailmodule',
  via: 'shared',
});
