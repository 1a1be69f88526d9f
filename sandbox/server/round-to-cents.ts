/** Rounds an amount of money, or a percentage, to two decimals. */
export const roundToCents = (value: number): number => Math.round(value * 100) / 100;
