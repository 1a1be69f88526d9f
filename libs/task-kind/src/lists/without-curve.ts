/** For `rowProps`: takes the product's sales curve from a row. */
export const WITHOUT_CURVE = { curve: undefined };
