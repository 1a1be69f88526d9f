const weight = new Intl.NumberFormat('pt-BR', {
  minimumFractionDigits: 3,
  maximumFractionDigits: 3,
});

/** A quantity as text: three decimals in Brazilian form for weighed goods, the plain number for others. */
export function float2weight(floatNumber: number, useCommaDecimal?: boolean): string {
  return useCommaDecimal ? weight.format(floatNumber) : String(floatNumber);
}
