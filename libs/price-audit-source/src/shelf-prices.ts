/**
 * How a product is looked up for an audit: as managers do in the product consult, but without an entry in the usage
 * figures. The ERP's price comes with that of the tills ("dizezuvu").
 */
export const SHELF_PRICES = {
  isManager: true,
  fetchDizezuvu: true,
  isAudit: true,
};

/**
 * The same, but slow tills are waited for until the call to them ends, which takes a minute at most. It is for prices
 * that are recorded, since that can't be changed any more, and for renewals, since the page shows the former prices
 * meanwhile.
 */
export const SETTLED_PRICES = { ...SHELF_PRICES, tillSeconds: 60 };
