/**
 * One product in one store. Numbers come as text with a decimal point, dates as "YYYYMMDD" ("00000000" for none),
 * times as "HHmmss".
 */
export interface IProduct {
  sku: string | number;
  ean: string | number;
  longName: string;
  shortName?: string;
  imageUrl?: string;
  /** The product's code at the point of sale. */
  skuDizezuvu?: string | number;
  storeCode: string;
  storeName?: string;
  inactive?: boolean;
  /** Sold by weight. */
  weightVariable?: boolean;

  brandName?: string;
  sectorValue?: string;
  sectionValue?: string;
  groupValue?: string;
  subgroupValue?: string;
  /** The ERP's code of the merchandise group. Sector, section, group and subgroup come as names. */
  generalGroup?: string;
  curve?: string;

  basicUnit?: string;
  saleUnit?: string;
  purchaseUnit?: string;
  /** How many sale units a purchase pack holds. */
  packingQuantity?: string;

  priceCurrent?: string;
  priceRegular?: string;
  pricePmz?: string;
  clubPrice?: string;
  /** The lower price that holds from `quantityStartingAt` on. */
  priceStartingAt?: string;
  quantityStartingAt?: string;
  /** Margins are percentages. */
  marginCurrent?: string;
  marginRegular?: string;
  promotionStartDate?: string;
  promotionEndDate?: string;
  /** Empty without an offer. */
  promotionType?: string;

  stockInventory?: string;
  /** For how many days the stock lasts. */
  stockDaysCurrent?: string | number;
  /** The stock location, such as "0001". */
  storage?: string;
  /** Shown as the sales of a week. */
  orderFrequency?: string;

  /** The last goods entry: its day, its time, and the quantity received, in `basicUnit`. */
  invoiceEntryDate?: string;
  invoiceEntryTime?: string;
  invoiceAmount?: string;

  /**
   * The last brigade: the day of its count, the expiry date of the units counted, how many they were, and how many of
   * them are sold. Only when asked with `brigada`.
   */
  brigadeDate?: string;
  brigadeValidity?: string;
  brigadeCreateQty?: string;
  brigadeSaleQty?: string;

  /** The minimum stock of now. It and all below come only when asked with `minimumStock`. */
  actualMinimum?: string;
  /** What a week is expected to sell. */
  forecastValue?: string;
  /** The average sale of a day. */
  averageMonthDailySale?: string;
  /** Goes on into a request for another minimum stock, as it came. */
  breakQuantity?: string;
  /** "1" when the product has sold before. */
  salesHistory?: string;
}

/** What to look a product up by, and which groups of its record to bring along. */
export interface IProductRequest {
  store?: string;
  ean?: string | number;
  sku?: string | number;
  unit?: string;
  description?: string;
  /** The store's ERP and product service, from the members of the same names in `IStore`. */
  erp?: string;
  material_consult?: string;
  /** The stock location; "0001" when absent. */
  deposito?: string;
  brigada?: boolean;
  minimumStock?: boolean;
  /** This app never sets these three to true. */
  ecommerce?: boolean;
  dizezuvu?: boolean;
  manyUnit?: boolean;
}

export interface IProductCode {
  type: 'ean' | 'sku';
  value: string | number;
}

/** Why a look-up gave no product, in words for the user. */
export interface IFetchError extends IProductCode {
  title: string;
  description: string;
}

/** A caller's own way to show a failure. If it throws, the look-up ends with that error. */
export type HandleFetchError = (error: IFetchError) => void;

export interface IProductQuery {
  store?: string;
  value: IProductCode;
  erp?: string;
  material_consult?: string;
  /** Goes out with the members above, and replaces those of the same name. */
  params?: IProductRequest & { handleError?: HandleFetchError };
}

/** The product in a store nearby. */
export interface INearbyStock {
  sku: string;
  /** The store, as people read it. */
  description: string;
  qtdy: string;
  unit: string;
}
