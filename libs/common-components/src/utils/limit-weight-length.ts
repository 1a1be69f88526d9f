/**
 * Whether a typed quantity has at most so many digits before and after its comma. For modules that are built elsewhere,
 * as is `formatInputNumber`.
 */
export function limitWeightLength(before: number, afterDot: number, value?: string): boolean {
  const [whole = '', decimals = '', ...rest] = (value || '0').replace(',', '.').split('.');
  return rest.length === 0 && whole.length <= before && decimals.length <= afterDot;
}
