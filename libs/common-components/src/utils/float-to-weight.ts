import { formatWeight } from '@mobile/platform';

/** @param useCommaDecimal for weighed goods: three decimals behind a comma */
export function float2weight(floatNumber: number, useCommaDecimal?: boolean): string {
  return useCommaDecimal ? formatWeight(floatNumber) : String(floatNumber);
}
