export const roundToCents = (value: number): number => Math.round(value * 100) / 100;
