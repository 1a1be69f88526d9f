export const PRODUCT_PAGE = '/tools/price-audit/product';
export const SCAN_CHOICE_PAGE = '/tools/price-audit/select-type';
