export const EModes = {
  HomeScreen: '/receiving-merchandise',
  /** Refuses the invoice as a whole. */
  RecuseNFScreen: '/receiving-merchandise/invoice-rejection',
  /** The form for one product. */
  DashboardProduct: '/receiving-merchandise/product-counting',
  /** The counted list. */
  InventoryListing: '/receiving-merchandise/inventory-listing',
  /** The status list, from which products are recounted. */
  ListingStatusProducts: '/receiving-merchandise/status-listing',
  /** Asks why lines go back to the supplier. */
  RecuseProducts: '/receiving-merchandise/rejection-products',
  FilterScreen: '/receiving-merchandise/filter',
} as const;

/** The menu from which users open the goods receipt, and to which they return. */
export const RECEIVING_HUB = '/menu/tools/product-received';
