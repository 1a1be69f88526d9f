/** What is asked of a product: the ERP's price and that of the tills, which the audit writes down. */
export const SHELF_PRICES = {
  isManager: true,
  fetchDizezuvu: true,
  isAudit: true,
  tillSeconds: 10,
};
