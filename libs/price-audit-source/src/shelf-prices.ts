/** What is asked of a product: the ERP's price and that of the tills. */
export const SHELF_PRICES = { isManager: true, fetchDizezuvu: true, isAudit: true };
