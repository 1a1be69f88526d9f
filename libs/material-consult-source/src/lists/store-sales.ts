import type { IWeeklySales } from '@mobile/ondra-br-common-components';
import { readDecimal } from '../lookup/read-decimal';
import { decimalText } from '../product/decimal-text';
import { weekLabel } from './week-label';

/** A product's sales in one week, as the screen writes them. */
export interface IStoreSales {
  Periodo: string;
  Quantidade: string | number;
  /** The average sale price. */
  PMV: string;
  Margem: string;
}

const number = (text: unknown) => readDecimal(text) ?? 0;

/** The newest week first. */
export const storeSales = (rows: IWeeklySales[]): IStoreSales[] =>
  [...rows]
    .sort((a, b) => number(b.ano) - number(a.ano) || number(b.semana) - number(a.semana))
    .map((row) => ({
      Periodo: weekLabel(number(row.ano), number(row.semana)),
      Quantidade: row.qt_venda,
      PMV: decimalText(number(row.vl_preco)),
      Margem: decimalText(number(row.vl_margem) * 100),
    }));
