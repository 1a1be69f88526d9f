import { parseNumber } from '@mobile/platform';

type Price = string | undefined;

/**
 * Rounds to two decimals, halves away from zero. Halves that are stored as a little less, such as 1.005, are rounded up
 * as well.
 */
function roundToCents(value: number): string | undefined {
  if (!Number.isFinite(value)) return undefined;
  const cents = Math.round(Number((Math.abs(value) * 100).toFixed(6)));
  return ((Math.sign(value) * cents) / 100).toFixed(2);
}

/** `NaN` when the price isn't known. */
const parseOrNaN = (price: Price): number => parseNumber(price) ?? Number.NaN;

/**
 * In percent of the price; `undefined` when a price isn't known or the selling price is 0.
 * @param pmz the price that leaves no margin
 */
export function marginPercent(pmz: Price, price: Price): string | undefined {
  return roundToCents((1 - parseOrNaN(pmz) / parseOrNaN(price)) * 100);
}

/** In reais; `undefined` when a price isn't known or the selling price is 0. */
export function marginValue(pmz: Price, price: Price): string | undefined {
  return parseOrNaN(price) === 0 ? undefined : roundToCents(parseOrNaN(price) - parseOrNaN(pmz));
}
