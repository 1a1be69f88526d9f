import { readNumber } from '@mobile/platform';

/** A figure as a service writes it. What can't be read counts as nothing, so that it spoils no sum. */
export const figure = (value: unknown): number => readNumber(value) ?? 0;

/** A share of nothing is none. */
export function percentOf(part: number, whole: number): number {
  const percent = (part * 100) / whole;
  return Number.isFinite(percent) ? percent : 0;
}

/** A sum of decimals may end a hair above a whole number, which is that number and not the next one. */
export const roundUp = (value: number): number => Math.ceil(Math.round(value * 1e6) / 1e6) || 0;
/** To two decimals, as it is written; a half goes up. */
export const toHundredths = (value: number): number => Number(value.toFixed(2));
