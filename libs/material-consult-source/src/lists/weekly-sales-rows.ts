import type { IWeeklySales } from '@mobile/ondra-br-common-components';
import { formatFigure } from '@mobile/platform';
import { formatDecimal } from '../product/format-decimal';
import { parseOrZero } from '../product/parse-or-zero';
import { weekLabel } from './week-label';

/** A product's sales in one week, as the screen writes them. */
export interface WeeklySalesRow {
  /** The week's number and its days. */
  Periodo: string;
  Quantidade: string;
  /** The average sale price. */
  PMV: string;
  /** In percent. */
  Margem: string;
}

/** Newest first. */
export const weeklySalesRows = (rows: IWeeklySales[]): WeeklySalesRow[] =>
  [...rows]
    .sort(
      (a, b) =>
        parseOrZero(b.ano) - parseOrZero(a.ano) || parseOrZero(b.semana) - parseOrZero(a.semana),
    )
    .map((row) => ({
      Periodo: weekLabel(parseOrZero(row.ano), parseOrZero(row.semana)),
      Quantidade: formatFigure(row.qt_venda),
      PMV: formatDecimal(parseOrZero(row.vl_preco)),
      // Comes as a share of 1.
      Margem: formatDecimal(parseOrZero(row.vl_margem) * 100),
    }));
