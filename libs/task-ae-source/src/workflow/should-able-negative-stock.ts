/** Whether the store has a tab for negative stock: only Consinco tells of it. */
export const shouldAbleNegativeStock = (erp?: string): boolean => erp === 'consinco';
