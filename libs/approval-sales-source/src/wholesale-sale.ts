import {
  type FetchMode,
  type GatewayOrder,
  type GatewayOrderProduct,
  type GatewayService,
  gatewayApprovals,
} from '@mobile/approval-kind';

export interface IApprovalSalesProduct extends GatewayOrderProduct {
  price_total_with_discount?: number;
  price_total_without_discount?: number;
  discount_percent?: number;
}

/** A wholesale order at a discount that somebody has to agree to. */
export interface IApprovalSales extends GatewayOrder<IApprovalSalesProduct> {
  order_total_with_discount?: number;
  order_total_without_discount?: number;
  order_total_discount?: number;
  order_percent_discount?: number;
}

const sales = gatewayApprovals<IApprovalSales>({
  urlSegment: 'sales',
  cacheKey: '@approvalSalesmodule',
  // This service is sent no header but the token.
  via: 'bare',
});

export const wholesaleSales = {
  ...sales,
  /** What the approval center uses. */
  shared: {
    ...sales.shared,
    /** The id of the store that the kept list is of. */
    store: sales.cache.store,
    /**
     * Gives the kept list of sales.
     * @param store sales are listed for one store; other kinds don't have this parameter
     * @param api the gateway that the approval center asks
     * @param fetch asks for a new list first. If that fails, `true` empties the kept one, and 'background' leaves it.
     */
    initModule: (
      userAd?: string,
      store?: string,
      api?: Partial<GatewayService>,
      fetch?: FetchMode,
    ) => sales.shared.initModule(userAd, api, fetch, store),
  },
};
