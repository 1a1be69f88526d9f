import { formatFigure, parseNumber } from '@mobile/platform';
import type { Fact } from '@mobile/task-kind';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import type { Figures } from './calculate-figures';
import { formatInBothUnits } from './format-in-both-units';

/** The minimum that the store asked for. */
export const formatProposed = (request: Partial<IMinimumStockRequest>, figures: Figures): string =>
  formatInBothUnits(
    {
      inSaleUnits: parseNumber(request.minimum_stock_proposed) ?? 0,
      inPurchaseUnits: Number(figures.minimum_stock_proposed_puchase),
    },
    request,
  );

/** The minimum that the central team has approved. */
export const formatApproved = (request: Partial<IMinimumStockRequest>, figures: Figures): string =>
  formatInBothUnits(
    {
      inSaleUnits: parseNumber(request.minimum_stock_approved) ?? 0,
      inPurchaseUnits: Number(figures.minimum_stock_approved_puchase),
    },
    request,
  );

/**
 * The rows of figures about a request. One without a figure stays, with an empty text.
 * @param options.isNew the form is open, and has a field for the proposed minimum
 */
export function getIndicators(
  request: Partial<IMinimumStockRequest>,
  figures: Figures,
  { isNew }: { isNew: boolean },
): Fact[] {
  const isAdjusted = !isNew && request.internal_status === 'COMPLETED';
  const before = isAdjusted ? 'Anterior' : 'Atual';
  const forecast = parseNumber(request.forecast_value);
  const facts: (Fact | false)[] = [
    { label: 'Seção', value: request.section ?? 'NÃO DEFINIDO' },
    { label: `Mínimo ${before}`, value: figures.minimum_stock_actual },
    !isNew && { label: 'Mínimo Sugerido', value: formatProposed(request, figures) },
    isAdjusted && { label: 'Mínimo Aprovado', value: formatApproved(request, figures) },
    { label: 'Vendas Diárias', value: formatFigure(request.daily_sales) },
    { label: 'Valor Previsão', value: forecast === undefined ? '' : Math.round(forecast) },
    { label: `DDE ${before}`, value: figures.dde_actual },
    { label: 'DDE Sugerido', value: figures.dde_proposed },
    isAdjusted && { label: 'DDE Aprovado', value: figures.dde_approved },
    { label: 'Ruptura', value: figures.rupture },
    { label: 'Quantidade de Quebra', value: formatFigure(request.break_qtdy) },
    { label: 'Frequência de Pedido', value: request.order_frequency ?? '' },
    { label: 'Histórico de Vendas', value: request.already_sale ? 'Sim' : 'Não' },
  ];
  return facts.filter((fact) => fact !== false);
}
