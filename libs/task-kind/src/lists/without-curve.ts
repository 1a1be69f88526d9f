/** Among a list's `rowProps`, hides the sales curve. */
export const WITHOUT_CURVE = { curve: undefined };
