import { weightText } from '@mobile/platform';

/** A quantity as text: three decimals in Brazilian form for weighed goods, the plain number for others. */
export function float2weight(floatNumber: number, useCommaDecimal?: boolean): string {
  return useCommaDecimal ? weightText(floatNumber) : String(floatNumber);
}
