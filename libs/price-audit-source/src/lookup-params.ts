/**
 * How a product is looked up for an audit: as managers do in the product consult, but without an entry in the usage
 * figures. The ERP's price comes with that of the tills ("dizezuvu"). Slow tills are waited for until the call to them
 * ends, after a minute at most: their price is recorded, and goes out with a label.
 */
export const LOOKUP_PARAMS = {
  isManager: true,
  fetchDizezuvu: true,
  isAudit: true,
  tillTimeoutSeconds: 60,
};
