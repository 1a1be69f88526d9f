import { formatDecimal } from '../product/format-decimal';

const withThousandsPoints = new Intl.NumberFormat('pt-BR', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 2,
});

/**
 * The average sale price. Returns can cancel all sales: then the quantity is 0 or, in kilos, a tiny rest, and there is
 * no average.
 */
export const convertPrice = (valor: number, quantidade: number): string =>
  Math.round(quantidade) ? withThousandsPoints.format(valor / quantidade) : '0';

/** The margin on net sales, in percent. */
export const calcMargem = (vl_liquido: number, vl_custo: number): string =>
  formatDecimal(vl_liquido ? ((vl_liquido - vl_custo) / vl_liquido) * 100 : 0);
