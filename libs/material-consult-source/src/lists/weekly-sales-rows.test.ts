import type { IWeeklySales } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { weeklySalesRows } from './weekly-sales-rows';

const row = (ano: number, semana: number, more = {}) =>
  ({ ano, semana, qt_venda: 14, vl_preco: 1234.5, vl_margem: 0.231, ...more }) as IWeeklySales;

test('weeks stand newest first, each with the days from its Monday to its Sunday', () => {
  const weeks = weeklySalesRows([
    row(2026, 12),
    row(2026, 52),
    row(2027, 1),
    row(2026, 9),
    row(2027, 2),
  ]);
  expect(weeks.map(({ Periodo }) => Periodo)).toEqual([
    '2 (04 jan · 10 jan)',
    '1 (28 dez · 03 jan)',
    '52 (21 dez · 27 dez)',
    '12 (16 mar · 22 mar)',
    '9 (23 fev · 01 mar)',
  ]);
});

test('all figures are written with a comma', () => {
  expect(
    weeklySalesRows([row(2026, 12), row(2026, 11, { vl_margem: '-0.015', qt_venda: 1.857 })]),
  ).toMatchObject([
    { Quantidade: '14', PMV: '1234,50', Margem: '23,10' },
    { Quantidade: '1,857', Margem: '-1,50' },
  ]);
});
