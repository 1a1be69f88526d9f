/** The lists of `ae` open in every store. Only where the ERP is Consinco do they have a tab for negative stock. */
export const shouldAbleNegativeStock = (erp?: string): boolean => erp === 'consinco';
