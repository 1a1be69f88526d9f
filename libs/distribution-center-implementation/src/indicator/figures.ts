import { parseNumber } from '@mobile/platform';

/** What can't be read counts as 0, so that it doesn't spoil a sum. */
export const parseFigure = (value: unknown): number => parseNumber(value) ?? 0;

/** 0 if the whole is 0. */
export function percentOf(part: number, whole: number): number {
  const percent = (part * 100) / whole;
  return Number.isFinite(percent) ? percent : 0;
}

/**
 * A sum of decimals may come to 7.000000000000001: that is 7, not 8. Gives 0 for NaN, and for -0, which would show as
 * "-0".
 */
export const roundUp = (value: number): number => Math.ceil(Math.round(value * 1e6) / 1e6) || 0;

export const roundToHundredths = (value: number): number => Number(value.toFixed(2));
