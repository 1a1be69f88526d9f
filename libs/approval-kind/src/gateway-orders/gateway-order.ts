export interface GatewayOrderProduct {
  product_id?: string;
  product_description?: string;
  quantity?: number;
  product_unit?: string;
  price_unit?: number;
}

/** What the gateway says of every order; all prices are in reais. */
export interface GatewayOrder<Product extends GatewayOrderProduct = GatewayOrderProduct> {
  order_id?: string;
  /** By this the gateway finds the order when it is decided. */
  hash?: string;
  client_description?: string;
  client_id?: string;
  store?: string;
  created_at?: string;
  created_by?: string;
  products?: Product[];
}
