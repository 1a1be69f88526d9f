import { readNumber } from '@mobile/platform';

/**
 * Quantities added up, to the gram: sums of decimals are a little off. What isn't counted adds nothing, and what came as
 * a text is a number all the same.
 */
export const totalOf = (...counts: (number | string | null | undefined)[]): number =>
  Math.round(counts.reduce<number>((sum, count) => sum + (readNumber(count) ?? 0), 0) * 1000) /
  1000;
