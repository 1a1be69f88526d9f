/** Only one of the two ERPs tells the store when it has less than nothing of a product. */
export const shouldAbleNegativeStock = (erp?: string): boolean => erp === 'consinco';
