import type { IRegionSales } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { calcRegional } from './calc-regional';
import { calcMargem, convertPrice } from './region-figures';

const row = (des_regional: string, qt_venda: unknown, vl_preco: unknown) =>
  ({ des_regional, qt_venda, vl_preco, vl_vendaliquida: '100.5', vl_custo: 75 }) as IRegionSales;

test('the rows of a region are added up, and the regions stand as they first occur', () => {
  const rows = [row('Paraíba', '0.5', '10.00'), row('Bahia', 2, 8), row('Paraíba', 0.75, 12)];
  expect(calcRegional(rows)).toEqual([
    { des_regional: 'Paraíba', qnt_venda: 1.25, vl_bruto: 14, vl_liquido: 201, vl_custo: 150 },
    { des_regional: 'Bahia', qnt_venda: 2, vl_bruto: 16, vl_liquido: 100.5, vl_custo: 75 },
  ]);
});

// Returns that cancel all sales leave no average: the quantity is 0 or, in kilos, a tiny rest.
test.each([
  [42, 4, '10,50'],
  [1234567, 1000, '1.234,57'],
  [0, 0, '0'],
  [12, 0.1 + 0.2 - 0.3, '0'],
])('%d for %d pieces is %s apiece', (total, pieces, price) => {
  expect(convertPrice(total, pieces)).toBe(price);
});

test.each([
  [200, 150, '25,00'],
  [200, 250, '-25,00'],
  [0, 0, '0,00'],
  [0, 12, '0,00'],
])('sales of %d that cost %d leave %s percent', (sales, cost, margin) => {
  expect(calcMargem(sales, cost)).toBe(margin);
});
