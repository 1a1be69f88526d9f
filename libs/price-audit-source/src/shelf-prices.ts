/**
 * How a product is looked up for an audit: as managers do in the product consult, but without an entry in the usage
 * figures. The ERP's price comes with that of the tills ("dizezuvu").
 */
export const SHELF_PRICES = {
  isManager: true,
  fetchDizezuvu: true,
  isAudit: true,
};
