/** How a store may order a product, under the ERP's names. An empty list means that the store may not order it. */
export interface ISupplyInfo {
  ET_REL_ZRIS: {
    /** The SKU. */
    MATNR: string;
    /** The supplying plant. */
    WERKS: string;
    /** How the product is planned. The delivery type depends on it. */
    DISMM: string;
    MAKTX: string;
    /** The unit of measurement. */
    MEINS: string;
    /** The safety stock. */
    EISBE: string;
    EKGRP: string;
    Z_FATOR_CONV: string;
    MNG04: string;
    DDE01: string;
    /** The average sale. */
    VMD30D: string;
    /** The unit of the order. */
    BSTME: string;
  }[];
}

/** One product of an order: stored and sent as it stands. */
export interface IOrderItem {
  preCollectionId: number;
  /** The supplying plant (`WERKS`). */
  store_collect: string;
  /** "L" (direto loja): from the supplier. "D" (diretíssimo): at once from there. "I" (estocado): from stock. */
  type_collect: 'L' | 'D' | 'I';
  userad_request: string;
  sku_product: string;
  description_product: string;
  ean_product: string;
  unit_measurement: string;
  /** How much is ordered, in `unitOrder`. */
  amount_collect: string;
  store_stock: string;
  safety_stock: string;
  /** `EKGRP` as the ERP sent it. */
  store_request: string;
  /** How many `unit_measurement` are in one `unitOrder`. */
  conversion_factor: string;
  /** `MNG04`, which the screen calls "Quant. ATP". */
  amount_atp: string;
  /** For how many days the stock lasts. */
  dde: string;
  /** Of a day. */
  average_sale: string;
  /** Always empty. */
  internal_replenishment: string;
  is_promotion: 'SIM' | 'NAO';
  /** "YYYYMMDD", or empty. */
  start_promotion: string;
  end_promotion: string;
  imageUrl?: string;
  unitOrder: string;
  /** Of the sending: "YYYYMMDD" and "HH:mm:ss". Both are empty until then. */
  date_request: string;
  time_request: string;
  section: string;
  weightVariable?: boolean;
}

/** An order being gathered. Kept on the device: a changed shape must still read what older versions wrote. */
export interface IOrderPreCollection {
  id: number;
  created_by_ad: string;
  created_by_name: string;
  store: string;
  items: IOrderItem[];
  /** The first save, ISO 8601. */
  created_at?: string;
}

/**
 * The order was created if a `MESSAGE` contains "criada com sucesso". The `MESSAGE_V1` beside it is the order's number.
 */
export interface IOrderAnswer {
  ET_RETURN: { MESSAGE: string; MESSAGE_V1: string }[];
}
