export const PRODUCT_PAGE = '/tools/price-audit/product';
export const SELECT_TYPE = '/tools/price-audit/select-type';

/** What is asked of a product: the ERP's price and that of the tills. */
export const SHELF_PRICES = { isManager: true, fetchDizezuvu: true, isAudit: true };
