import type { IWeeklySales } from '@mobile/ondra-br-common-components';
import { formatFigure } from '@mobile/platform';
import { decimalText } from '../product/decimal-text';
import { numberOf } from '../product/number-of';
import { weekLabel } from './week-label';

/** A product's sales in one week, as the screen writes them. */
export interface IStoreSales {
  Periodo: string;
  Quantidade: string;
  /** The average sale price. */
  PMV: string;
  Margem: string;
}

/** A row for each week, the newest first. */
export const byWeek = (rows: IWeeklySales[]): IStoreSales[] =>
  [...rows]
    .sort((a, b) => numberOf(b.ano) - numberOf(a.ano) || numberOf(b.semana) - numberOf(a.semana))
    .map((row) => ({
      Periodo: weekLabel(numberOf(row.ano), numberOf(row.semana)),
      Quantidade: formatFigure(row.qt_venda),
      PMV: decimalText(numberOf(row.vl_preco)),
      Margem: decimalText(numberOf(row.vl_margem) * 100),
    }));
