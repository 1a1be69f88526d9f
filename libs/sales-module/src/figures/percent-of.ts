export const roundToTwoDecimals = (value: number): number => Math.round(value * 100) / 100;

/** The share of a part in the whole, in percent. It is 0 if there is no whole. */
export const percentOf = (part = 0, whole = 0): number => (whole ? (part * 100) / whole : 0);
