export const twoDecimals = (value: number): number => Math.round(value * 100) / 100;

/** In percent; 0 where there is no whole. */
export const ratio = (part = 0, whole = 0): number => (whole ? (part * 100) / whole : 0);
