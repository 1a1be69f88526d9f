/** Whether the store hears of its negative stock: only one of the two ERPs tells of it. */
export const shouldAbleNegativeStock = (erp?: string): boolean => erp === 'consinco';
