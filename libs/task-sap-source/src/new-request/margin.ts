import { readNumber } from '@mobile/platform';

type Price = string | undefined;

/** Two decimals. Halves go away from zero, also those that a computer holds as a little less. */
function rounded(value: number): string | undefined {
  if (!Number.isFinite(value)) return undefined;
  const cents = Math.round(Number((Math.abs(value) * 100).toFixed(6)));
  return ((Math.sign(value) * cents) / 100).toFixed(2);
}

/** In percent of the price. At the PMZ there is none; without both prices nobody can tell. */
export function marginPercent(pmz: Price, price: Price): string | undefined {
  return rounded((1 - (readNumber(pmz) ?? Number.NaN) / (readNumber(price) ?? 0)) * 100);
}

/** In reais. */
export function marginValue(pmz: Price, price: Price): string | undefined {
  return rounded((readNumber(price) || Number.NaN) - (readNumber(pmz) ?? Number.NaN));
}
