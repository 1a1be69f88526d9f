import { parseNumber } from '@mobile/platform';

/**
 * Adds quantities up, rounded to the gram: sums of decimals are a little off. A missing count adds nothing, and a text
 * counts as its number.
 */
export const totalOf = (...counts: (number | string | null | undefined)[]): number =>
  Math.round(counts.reduce<number>((sum, count) => sum + (parseNumber(count) ?? 0), 0) * 1000) /
  1000;
