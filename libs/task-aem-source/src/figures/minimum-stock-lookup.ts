/**
 * How a product is looked up for a request: with the figures about its minimum, but without the price of the tills
 * (`fetchDizezuvu`), which no request has. The analytics count it as a consult of managers.
 */
export const MINIMUM_STOCK_LOOKUP = { isManager: true, isMinimumStock: true, fetchDizezuvu: false };
