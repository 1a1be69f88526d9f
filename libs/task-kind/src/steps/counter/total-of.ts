/** Quantities added up, to the gram: sums of decimals are a little off. What isn't counted adds nothing. */
export const totalOf = (...counts: (number | null | undefined)[]): number =>
  Math.round(counts.reduce<number>((sum, count) => sum + (count ?? 0), 0) * 1000) / 1000;
