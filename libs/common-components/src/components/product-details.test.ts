import { expect, test } from 'vitest';
import { type ProductFacts, productDetails } from './product-details';

const written = (facts: ProductFacts) =>
  productDetails(facts).map(({ label, value }) => `${label} ${value ?? ''}`.trim());

test.each<[string, ProductFacts, string[]]>([
  ['nothing', {}, []],
  [
    'codes only when they are filled',
    { ean: '', sku: 1234567, store: null, unit: 'UN' },
    ['SKU 1234567'],
  ],
  [
    'other details as soon as they are passed',
    { price: null, date: '', competitor: 'Atacado 7', stock: undefined },
    ['Concorrente Atacado 7', 'Preço', 'Data'],
  ],
  ['no curve for an empty one, an empty one for none', { curve: '' }, []],
  ['an unknown curve', { curve: null }, ['Curva']],
  ['weight', { stock: '2,5', unit: 'KG', weightVariable: true }, ['Estoque 2,500 KG']],
  ['pieces', { stock: '12.000', unit: 'UN' }, ['Estoque 12 UN']],
  [
    'a large weight',
    { qtyCounted: 1234.5, unit: 'KG', weightVariable: true },
    ['Quantidade Total 1.234,500 KG'],
  ],
  ['no stock, weighed', { stock: null, unit: 'KG', weightVariable: true }, ['Estoque 0,000 KG']],
  ['no stock, counted', { stock: null, unit: 'UN' }, ['Estoque 0 UN']],
  ['without a unit as it comes', { stock: 0, qty: '3,50' }, ['Estoque 0', 'Quantidade 3,50']],
  [
    'what is no number',
    { stock: 'sem dados', unit: 'UN', qty: null },
    ['Estoque -', 'Quantidade 0 UN'],
  ],
  [
    'a day, whatever the device zone',
    { validityDate: '2026-12-20' },
    ['Data de validade 20/12/26'],
  ],
  ['an unreadable day', { validityDate: 'amanhã' }, ['Data de validade']],
  [
    'the order of the row, not of the caller',
    { ourPrice: 'R$ 2,00', qty: 1, ean: '789', priceOld: 'R$ 3,00' },
    ['EAN 789', 'Preço anterior R$ 3,00', 'Quantidade 1', 'Nosso Preço R$ 2,00'],
  ],
])('%s', (_, facts, lines) => {
  expect(written(facts).map((line) => line.replaceAll('\u00a0', ' '))).toEqual(lines);
});
