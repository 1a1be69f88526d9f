import { parseNumber } from '@mobile/platform';
import { formatDecimal, formatMoney, formatPercent, parseAmount } from '../figures/format-values';
import type { Measures } from '../records';
import type { ConsultedProduct } from './material-client';

const numberOf = (text?: string) => parseNumber(text) ?? 0;

/** The key of each label, and the figure as it is written. A figure of 0 has no row. */
export function detailRows(
  indicators: Measures = {},
  product: ConsultedProduct = {},
  unit = '',
): { key: string; suffix?: string; value: string }[] {
  const { gross, net, qtdy_items, margin, mass } = indicators;
  const average = gross !== undefined && qtdy_items ? gross / qtdy_items : undefined;
  const inPercent = (value?: number) => (typeof value === 'number' ? formatPercent(value) : '');
  const rows: { key: string; suffix?: string; value: string; unit?: string }[] = [
    { key: 'VOLUME_SALE', value: formatMoney(gross) },
    { key: 'NET_SALE', value: formatMoney(net) },
    // The unit is no part of the figure: a box of twelve is "CX12".
    { key: 'QUANTITY_SOLD', value: formatDecimal(qtdy_items), unit: unit.toUpperCase() },
    { key: 'PRICE_MEDIUM_SALE', value: formatMoney(average) },
    { key: 'MARGIN', suffix: '(%)', value: inPercent(margin) },
    { key: 'MARGIN_MASS', value: formatMoney(mass) },
    { key: 'PRICE_REGULAR', value: formatMoney(numberOf(product.priceRegular)) },
    { key: 'PMZ_MEDIUM', value: formatMoney(numberOf(product.pricePmz)) },
    { key: 'REGULAR_MARGIN', value: inPercent(numberOf(product.marginRegular)) },
  ];
  return (
    rows
      // The written figure decides, since a margin of 0.004 is written as "0.00%". It is read without its minus: a loss
      // keeps its row.
      .filter(({ value }) => parseAmount(value) > 0)
      .map(({ unit, ...row }) => (unit ? { ...row, value: `${row.value} ${unit}` } : row))
  );
}

export const hasFigures = (indicators: Measures = {}, product: ConsultedProduct = {}): boolean =>
  Object.values(indicators).some(Boolean) ||
  [product.priceRegular, product.pricePmz, product.marginRegular].some((text) => numberOf(text));
