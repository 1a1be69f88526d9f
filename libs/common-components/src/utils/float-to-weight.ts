import { formatWeight } from '@mobile/platform';

/**
 * A quantity as text.
 * @param useCommaDecimal for weighed goods: three decimals behind a comma. Others are written as a plain number
 */
export function float2weight(floatNumber: number, useCommaDecimal?: boolean): string {
  return useCommaDecimal ? formatWeight(floatNumber) : String(floatNumber);
}
