/** The module's own path, which all its addresses begin with. */
export const path = '/online-sales';
