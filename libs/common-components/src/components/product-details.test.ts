import { expect, test } from 'vitest';
import { type ProductFacts, productDetails } from './product-details';

const written = (facts: ProductFacts) =>
  productDetails(facts).map(({ label, value }) => `${label} ${value ?? ''}`.trim());

test.each<[string, ProductFacts, string[]]>([
  ['no line without facts', {}, []],
  [
    'codes only when they are filled',
    { ean: '', sku: 1234567, store: null, unit: 'UN' },
    ['SKU 1234567'],
  ],
  [
    'other facts as soon as they are passed, even without a value',
    { price: null, date: '', competitor: 'Atacado 7', stock: undefined },
    ['Concorrente Atacado 7', 'Preço', 'Data'],
  ],
  ['no line for an empty curve', { curve: '' }, []],
  ['a line without a value for a curve that is null', { curve: null }, ['Curva']],
  [
    'a weight with three decimals',
    { stock: '2,5', unit: 'KG', weightVariable: true },
    ['Estoque 2,500 KG'],
  ],
  ['pieces without decimals', { stock: '12.000', unit: 'UN' }, ['Estoque 12 UN']],
  [
    'a large weight with a point after the thousands',
    { qtyCounted: 1234.5, unit: 'KG', weightVariable: true },
    ['Quantidade Total 1.234,500 KG'],
  ],
  [
    '0,000 for the missing stock of a weighed product',
    { stock: null, unit: 'KG', weightVariable: true },
    ['Estoque 0,000 KG'],
  ],
  ['0 for the missing stock of a counted product', { stock: null, unit: 'UN' }, ['Estoque 0 UN']],
  [
    'quantities without a unit as they come',
    { stock: 0, qty: '3,50' },
    ['Estoque 0', 'Quantidade 3,50'],
  ],
  [
    'a dash for a stock that is no number, and 0 for a missing quantity',
    { stock: 'sem dados', unit: 'UN', qty: null },
    ['Estoque -', 'Quantidade 0 UN'],
  ],
  [
    'the same day in every time zone',
    { validityDate: '2026-12-20' },
    ['Data de validade 20/12/26'],
  ],
  ['no value for an unreadable day', { validityDate: 'amanhã' }, ['Data de validade']],
  [
    'all facts in the order of the row, not of the caller',
    { ourPrice: 'R$ 2,00', qty: 1, ean: '789', priceOld: 'R$ 3,00' },
    ['EAN 789', 'Preço anterior R$ 3,00', 'Quantidade 1', 'Nosso Preço R$ 2,00'],
  ],
])('a product row shows %s', (_, facts, lines) => {
  expect(written(facts).map((line) => line.replaceAll('\u00a0', ' '))).toEqual(lines);
});
