export const roundToTwoDecimals = (value: number): number => Math.round(value * 100) / 100;

export const percentOf = (part = 0, whole = 0): number => (whole ? (part * 100) / whole : 0);
