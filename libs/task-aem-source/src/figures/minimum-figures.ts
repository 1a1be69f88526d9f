/** What is asked of a product whose minimum is to change. */
export const MINIMUM_FIGURES = { isManager: true, isMinimumStock: true, fetchDizezuvu: false };
