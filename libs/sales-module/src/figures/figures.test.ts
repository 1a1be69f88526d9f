import { describe, expect, test } from 'vitest';
import type { ISalesAggregate, Measures, SalesInfo } from '../records';
import { calculatePercentage, calculatePercentagePoints } from './changes';
import { compareYears } from './compare';
import { extractStoreId } from './extract-store-id';
import { formatStore, formatTitle, truncateTitle } from './format-names';
import { formatterSales } from './format-sales';
import { formatDecimal, formatValue, parseAmount } from './format-values';
import { aggregateInvoiceSales, invoiceTypeOf } from './invoice-types';
import { FilterParam } from './measures';

/** The codes of net sales, margin and clients. */
const { VendaLiquida: NET, Margem: MARGIN, Clientes: CLIENTS } = FilterParam;

test.each([
  { before: 0, now: 10, percentageChange: '-', result: false },
  { before: 10, now: 0, percentageChange: '-', result: false },
  { before: 100, now: 150, percentageChange: '50.00', result: true },
  { before: 200, now: 150, percentageChange: '-25.00', result: false },
  { before: -50, now: 50, percentageChange: '200.00', result: true },
  { before: 100, now: 99.999, percentageChange: '-0.00', result: false },
])(
  'from $before to $now is $percentageChange percent',
  ({ before, now, percentageChange, result }) => {
    expect(calculatePercentage(before, now)).toEqual({ percentageChange, result });
  },
);

test('margins change by points', () => {
  expect(calculatePercentagePoints(12.5, 13.75)).toEqual({
    percentageChange: '1.25',
    result: true,
  });
  expect(calculatePercentagePoints(12.5, 12.5)).toEqual({
    percentageChange: '0.00',
    result: false,
  });
});

const row = (info: SalesInfo, today?: Measures, past?: Measures): ISalesAggregate => ({
  info,
  indicators: { today, past },
});

test.each([
  {
    filterSeeBy: NET,
    now: 110,
    past: 100,
    shown: { percentage: '+10.00%', positiveIndicator: true },
  },
  {
    filterSeeBy: NET,
    now: 100,
    past: 100,
    shown: { percentage: '0.00%', positiveIndicator: false },
  },
  {
    filterSeeBy: MARGIN,
    now: 11.5,
    past: 10,
    shown: { percentage: '+1.50pp', positiveIndicator: true, currentValue: '11.50%' },
  },
  {
    filterSeeBy: NET,
    now: 100,
    past: 0,
    shown: { percentage: '-', positiveIndicator: undefined, pastValue: '-' },
  },
])('measure $filterSeeBy: $past last year, $now now', ({ filterSeeBy, now, past, shown }) => {
  const key = filterSeeBy === MARGIN ? 'margin' : 'net';
  const [sale] = formatterSales({ sales: [row({}, { [key]: now }, { [key]: past })], filterSeeBy });
  expect(sale && compareYears(sale, filterSeeBy)).toMatchObject(shown);
});

describe('sales rows', () => {
  const sales = [
    row({ _name: 'alfa', _materialName: 'Uva' }, { net: 5, gross: 1 }),
    row({ _name: 'Beta', _materialName: 'Pera' }, { net: 9, gross: 2 }),
    row({ _name: 'Alfa', _materialName: 'Maçã' }, { net: 5, gross: 3 }),
    row({}),
  ];
  const namesIn = (filterOrderBy: number) =>
    formatterSales({ sales, filterSeeBy: NET, filterOrderBy }).map(({ info }) => info._name);

  test('are sorted as chosen; equal ones stay as they were sent', () => {
    const [largestFirst, smallestFirst, fromAToZ, fromZToA] = [1, 2, 3, 4];
    expect(namesIn(largestFirst)).toEqual(['Beta', 'alfa', 'Alfa', undefined]);
    expect(namesIn(smallestFirst)).toEqual([undefined, 'alfa', 'Alfa', 'Beta']);
    expect(namesIn(fromAToZ)).toEqual(['alfa', 'Alfa', 'Beta', undefined]);
    expect(namesIn(fromZToA)).toEqual([undefined, 'Beta', 'alfa', 'Alfa']);
  });

  test.each<[string, { list: object; infos: SalesInfo[]; names: string[] }]>([
    [
      '_materialName',
      {
        list: { isProduct: true },
        infos: [{ _materialName: 'Uva', _name: 'A' }, {}, { _materialName: 'Maçã', _name: 'B' }],
        names: ['Maçã', 'Uva'],
      },
    ],
    [
      '_sectorName',
      {
        list: { isSector: true },
        infos: [{ _sectorName: 'B' }, { _sectorName: 'A' }],
        names: ['A', 'B'],
      },
    ],
    [
      '_sectionName',
      {
        list: {},
        infos: [
          { _sectionName: 'Padaria', _sectorName: 'Perecíveis' },
          { _sectionName: 'Carnes', _sectorName: 'Perecíveis' },
        ],
        names: ['Carnes', 'Padaria'],
      },
    ],
  ])('are sorted by the name that they are shown under: %s', (key, { list, infos, names }) => {
    const sales = infos.map((info) => row(info));
    const rows = formatterSales({ sales, filterSeeBy: NET, filterOrderBy: 3, ...list });
    expect(rows.map(({ info }) => info[key as '_name']).filter(Boolean)).toEqual(names);
  });

  test('can be shown in another measure without a new answer', () => {
    const byGross = formatterSales({
      sales,
      filterSeeBy: FilterParam.VendaBruta,
      filterOrderBy: 1,
    });
    expect(byGross.map(({ current }) => current.indicators.currentValue)).toEqual([3, 2, 1, 0]);
  });

  test('have 0 for a measure that the service does not send', () => {
    const [first] = formatterSales({ sales, filterSeeBy: FilterParam.VendaMedia });
    expect(first?.current.indicators).toMatchObject({ currentValue: 0, pastValue: 0 });
  });
});

test('several entries of one sale type are added up; for the margin, their masses are', () => {
  const data = [
    { invoice_type: 'pdv', margin: 20, mass: 5 },
    { invoice_type: 'digital', margin: 10 },
    { invoice_type: 'pdv', margin: 30, mass: 7 },
  ];
  const groups = aggregateInvoiceSales({ data, filter: MARGIN });
  expect(groups.map(({ name, filteredTotal }) => [name, filteredTotal])).toEqual([
    ['pdv', 12],
    ['digital', 0],
  ]);
});

test('every sale type but "Todos" restricts the request', () => {
  expect([undefined, 0, 1, 2, 3, 4, 5].map(invoiceTypeOf)).toEqual([
    undefined,
    undefined,
    'wholesale',
    'pdv',
    'digital',
    'telesales',
    'external_sales',
  ]);
});

test.each([
  [0, NET, '-'],
  [1234.5, NET, 'R$ 1.234,50'],
  [1234.5, CLIENTS, '1.234'],
  [12.5, MARGIN, '12.50%'],
])('%d of measure %i is written %s', (value, measure, text) => {
  expect(formatValue(value, measure).replace(/\s/, ' ')).toBe(text);
});

test('an amount is read back without its sign, and counts are written without decimals', () => {
  expect(['R$ 1.234,56', '-3.50%', '0.00%', '1.234', 'R$ 0,00', '-'].map(parseAmount)).toEqual([
    1234.56, 3.5, 0, 1234, 0, 0,
  ]);
  expect([-1234.5, 999, 1234567.89, undefined].map(formatDecimal)).toEqual([
    '-1.234',
    '999',
    '1.234.567',
    '-',
  ]);
});

test.each([
  // Each row has a function, a name as the service sends it, and the name as it is shown.
  [formatTitle, 'MURVANEL BR', 'Murvanel BR 🇧🇷'],
  [formatTitle, 'murvanel  br', 'Murvanel  Br'],
  [formatTitle, 'CEARA', 'Ceará'],
  [formatTitle, 'SAO PAULO-CENTRO', 'Sao Paulo-Centro'],
  [formatStore, '1234-LOJA CENTRO', 'Loja Centro'],
  [formatStore, 'ABC-DEF-GHI', 'Def-ghi'],
  [truncateTitle, 'Utilidades Domésticas e Lazer', 'Utilidades Domésticas e L...'],
])('%o', (format, name, text) => {
  expect(format(name)).toBe(text);
});

test('store codes become the numbers of the sales services', () => {
  expect(extractStoreId(['O23', 'B45', 'OB1', '', 7])).toEqual([123, 45, 11, 0, 7]);
});
