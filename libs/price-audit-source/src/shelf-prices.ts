/** How a product is looked up for an audit: with the ERP's price, and with that of the tills ("dizezuvu"). */
export const SHELF_PRICES = {
  isManager: true,
  fetchDizezuvu: true,
  isAudit: true,
  tillSeconds: 10,
};
