/** An EAN or SKU without the ERP's leading zeros. Stored requests have none. Empty for a product without a code. */
export const stripLeadingZeros = (text = ''): string => /^\s*0*(\d+)/.exec(text)?.[1] ?? '';
