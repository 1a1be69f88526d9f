/** The addresses of the screens. `DashboardProduct` is the form in which one product is counted. */
export const EModes = {
  HomeScreen: '/receiving-merchandise',
  RecuseNFScreen: '/receiving-merchandise/invoice-rejection',
  DashboardProduct: '/receiving-merchandise/product-counting',
  InventoryListing: '/receiving-merchandise/inventory-listing',
  ListingStatusProducts: '/receiving-merchandise/status-listing',
  RecuseProducts: '/receiving-merchandise/rejection-products',
  FilterScreen: '/receiving-merchandise/filter',
} as const;

/** The menu with the receiving tools, from which users open the goods receipt and to which they return. */
export const RECEIVING_HUB = '/menu/tools/product-received';
