import { readNumber } from '@mobile/platform';

// The PMZ is the price without any margin.

type Price = string | undefined;

/**
 * Rounds to two decimals, halves away from zero. Some halves are stored as a little less, such as 1.005: they are
 * rounded up as well.
 */
function rounded(value: number): string | undefined {
  if (!Number.isFinite(value)) return undefined;
  const cents = Math.round(Number((Math.abs(value) * 100).toFixed(6)));
  return ((Math.sign(value) * cents) / 100).toFixed(2);
}

/** The margin in percent of the price; `undefined` unless both prices are known. */
export function marginPercent(pmz: Price, price: Price): string | undefined {
  return rounded((1 - (readNumber(pmz) ?? Number.NaN) / (readNumber(price) ?? 0)) * 100);
}

/** The margin in reais; `undefined` unless both prices are known. */
export function marginValue(pmz: Price, price: Price): string | undefined {
  return rounded((readNumber(price) || Number.NaN) - (readNumber(pmz) ?? Number.NaN));
}
