export interface RequisitionProduct {
  productDescription?: string;
  productTotalValue?: number | string;
  productUnitValue?: number | string;
  productCurrency?: string;
  quantity?: number | string;
  store?: string;
  lastApprover?: string;
  /** The cost centre or project that pays. */
  costObject?: string;
  supplierId?: string;
  supplierDescription?: string;
}

/** Something that a colleague asks to be bought. */
export interface Requisition {
  /** The kind of approval. */
  category?: string;
  orderId?: string;
  orderValue?: number | string;
  orderValueCurrency?: string;
  createdAt?: string;
  /** Heads its card, such as "Loja Tambaú". */
  clientDescription?: string;
  /** The colleague's login. */
  createdBy?: string;
  createdByName?: string;
  orderProductsQuantity?: number | string;
  products?: RequisitionProduct[];
}
