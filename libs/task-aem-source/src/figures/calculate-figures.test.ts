import { expect, test } from 'vitest';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { calculateFigures, type Figures } from './calculate-figures';

const product = {
  unit: 'UN',
  purchase_unit: 'CX',
  packing_qtdy: '12',
  forecast_value: '28',
  minimum_stock_current: '12',
  minimum_stock_proposed: '',
  stock: 3,
};

/** What a request has beside or in place of `product`, and some of its figures. The product service gives 9 days. */
const cases: [string, Partial<IMinimumStockRequest>, Partial<Figures>][] = [
  [
    'no new minimum typed yet',
    {},
    {
      minimum_stock_actual: '12 UN / 1 CX',
      dde_actual: '3',
      dde_proposed: '3',
      minimum_stock_proposed_puchase: '0',
      minimum_stock_proposed: '0',
      rupture: 'Sim',
      can_create: false,
    },
  ],
  [
    'a minimum between two packs',
    { minimum_stock_proposed: '25' },
    { dde_proposed: '6', minimum_stock_proposed_puchase: '3', minimum_stock_proposed: '36' },
  ],
  [
    'a minimum of nothing',
    { minimum_stock_proposed: '0' },
    { dde_proposed: '3', minimum_stock_proposed: '0', can_create: true },
  ],
  [
    'packs whose size is a decimal',
    { minimum_stock_proposed: '77', packing_qtdy: '1.1' },
    { minimum_stock_proposed_puchase: '70', minimum_stock_proposed: '77' },
  ],
  ['as much stock as a day sells', { stock: 4 }, { rupture: 'Não' }],
  ['an unreadable stock', { stock: Number.NaN }, { rupture: 'Não' }],
  [
    'a current minimum that fills no pack',
    { minimum_stock_current: '10' },
    { minimum_stock_actual: '10 UN / 0,8333333333333334 CX' },
  ],
  [
    'a weighed product',
    { unit: 'KG', minimum_stock_current: '1234.5', packing_qtdy: '1' },
    { minimum_stock_actual: '1.234,500 KG / 1234,5 CX' },
  ],
  [
    'no forecast',
    { forecast_value: '0', minimum_stock_proposed: '25' },
    { dde_actual: '9', dde_proposed: '9', rupture: 'Não' },
  ],
  [
    'a pack without a size',
    { packing_qtdy: '0', minimum_stock_proposed: '25' },
    { minimum_stock_actual: '12 UN / 12 CX', minimum_stock_proposed: '25' },
  ],
  [
    'an empty current minimum',
    { minimum_stock_current: '' },
    { minimum_stock_actual: '0 UN / 0 CX' },
  ],
  [
    'an approved minimum',
    { minimum_stock_approved: '30' },
    { dde_approved: '8', minimum_stock_approved_puchase: '3', minimum_stock_approved: '36' },
  ],
];

test.each(cases)('%s', (_, request, figures) => {
  const found = calculateFigures({ ...product, ...request }, '9');
  const minimum_stock_actual = found.minimum_stock_actual.replaceAll('\u00a0', ' ');
  expect({ ...found, minimum_stock_actual }).toMatchObject(figures);
});

test.each([
  [undefined, '5', '5'],
  ['Infinity', undefined, '0'],
  ['', '', '0'],
])(
  'without a forecast, the product’s days %j and the request’s %j come to "%s"',
  (daysOfStock, dde_actual, days) =>
    expect(
      calculateFigures({ minimum_stock_current: '4', dde_actual }, daysOfStock).dde_actual,
    ).toBe(days),
);
