/** An EAN or SKU without leading zeros, as requests have it. Empty for a product without a code. */
export const stripLeadingZeros = (text = ''): string => /^\s*0*(\d+)/.exec(text)?.[1] ?? '';
