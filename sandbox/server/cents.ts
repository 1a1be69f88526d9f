/** An amount of money, or a share, without what lies below its cents. */
export const cents = (value: number): number => Math.round(value * 100) / 100;
