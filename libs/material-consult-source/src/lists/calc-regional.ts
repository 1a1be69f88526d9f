import type { IRegionSales } from '@mobile/ondra-br-common-components';
import { parseOrZero } from '../product/parse-or-zero';

/** A banner's sales of a product in one region. */
export interface IFlagSales {
  des_regional: string;
  qnt_venda: number;
  vl_bruto: number;
  vl_liquido: number;
  vl_custo: number;
}

/**
 * Adds up each region's rows, in the order in which regions first appear. `vl_preco` is the price of one piece, a row's
 * other amounts are for all that was sold.
 */
export function calcRegional(rows: IRegionSales[]): IFlagSales[] {
  const regions = new Map<string, IFlagSales>();
  for (const row of rows) {
    const { des_regional } = row;
    const sum = regions.get(des_regional);
    const quantity = parseOrZero(row.qt_venda);
    regions.set(des_regional, {
      des_regional,
      qnt_venda: (sum?.qnt_venda ?? 0) + quantity,
      vl_bruto: (sum?.vl_bruto ?? 0) + parseOrZero(row.vl_preco) * quantity,
      vl_liquido: (sum?.vl_liquido ?? 0) + parseOrZero(row.vl_vendaliquida),
      vl_custo: (sum?.vl_custo ?? 0) + parseOrZero(row.vl_custo),
    });
  }
  return [...regions.values()];
}
