const twoDecimals = new Intl.NumberFormat('pt-BR', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
  useGrouping: false,
});

/** Two decimals after a comma, without a point between thousands. */
export const formatDecimal = (value: number): string => twoDecimals.format(value || 0);
