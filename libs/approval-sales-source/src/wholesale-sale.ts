import {
  createGatewayApprovalSource,
  type FetchMode,
  type GatewayOrder,
  type GatewayOrderProduct,
  type GatewayService,
} from '@mobile/approval-kind';

export interface IApprovalSalesProduct extends GatewayOrderProduct {
  price_total_with_discount?: number;
  price_total_without_discount?: number;
  discount_percent?: number;
}

/** A wholesale order at a discount. */
export interface IApprovalSales extends GatewayOrder<IApprovalSalesProduct> {
  order_total_with_discount?: number;
  order_total_without_discount?: number;
  order_total_discount?: number;
  order_percent_discount?: number;
}

const sales = createGatewayApprovalSource<IApprovalSales>({
  urlSegment: 'sales',
  cacheKey: '@approvalSalesmodule',
  // This service is sent no header but the token.
  via: 'bare',
});

export const wholesaleSaleSource = {
  ...sales,
  /** What the approval center uses. */
  shared: {
    ...sales.shared,
    /** The id of the kept list's store. */
    store: sales.cache.store,
    /**
     * @param store whose sales are listed
     * @param api the gateway to ask; without its `url`, none is asked
     * @param fetch asks for a new list first; `FetchMode` says what happens if that fails
     */
    initModule: (
      userAd?: string,
      store?: string,
      api?: Partial<GatewayService>,
      fetch?: FetchMode,
    ) => sales.shared.initModule(userAd, api, fetch, store),
  },
};
