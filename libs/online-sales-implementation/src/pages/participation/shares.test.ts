import { FilterParam } from '@mobile/sales-module';
import { expect, test } from 'vitest';
import { shareCards } from './shares';

const invoice = (invoice_type: string, net: number, more = {}) => ({
  invoice_type,
  invoice_description: `${invoice_type} ${net}`,
  net,
  ...more,
});
const written = (cards: ReturnType<typeof shareCards>) =>
  cards.map(({ title, progressDescription }) => `${title} ${progressDescription}`);

/** Places in `views`. */
const SHARE = 0;
const MARGIN = 1;
const SALES = 2;
const { VendaLiquida, QuantidadeVendida } = FilterParam;

const DATA = [
  invoice('pdv', 60, { mass: 12, qtdy_items: 1234 }),
  invoice('telesales', 0),
  invoice('wholesale', 25, { mass: 5 }),
  invoice('vending', 15),
];

test('sale types stand in their order, with their share, margin or value', () => {
  expect(written(shareCards(DATA, VendaLiquida, SHARE))).toEqual([
    'Atacado 25%',
    'Varejo 60%',
    'Televendas 0%',
    'vending 15%',
  ]);
  expect(written(shareCards(DATA, VendaLiquida, MARGIN))[0]).toBe('Atacado 20.00%');
  expect(written(shareCards(DATA, QuantidadeVendida, SALES))[1]).toBe('Varejo 1.234');
  expect(written(shareCards(DATA, VendaLiquida, SALES))[1]).toMatch(/^Varejo R\$\s60,00$/);
});

test('without sales every share is 0', () => {
  const none = [invoice('pdv', 0)];
  expect(written(shareCards(none, VendaLiquida, SHARE))).toEqual(['Varejo 0%']);
  expect(written(shareCards(none, VendaLiquida, MARGIN))).toEqual(['Varejo 0.00%']);
});
