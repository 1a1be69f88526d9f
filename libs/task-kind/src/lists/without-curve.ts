/** For `rowProps`: a row shows the product's sales curve unless this takes it away. */
export const WITHOUT_CURVE = { curve: undefined };
