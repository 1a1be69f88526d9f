export const PRODUCT_PAGE = '/tools/price-audit/product';
export const SELECT_TYPE = '/tools/price-audit/select-type';
