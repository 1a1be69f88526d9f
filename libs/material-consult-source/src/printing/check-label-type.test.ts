import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { checkLabelType } from './check-label-type';

const MODELS = [
  { ZLAY_COD: '08', ZLAY_DESC: 7530 as never },
  { ZLAY_COD: '09', ZLAY_DESC: 'PREÇO NORMAL' },
  { ZLAY_COD: 'PN', ZLAY_DESC: '01-PREÇO NORMAL-60X30' },
  { ZLAY_COD: 'APD', ZLAY_DESC: '02-A PARTIR DE|75X30' },
  { ZLAY_COD: 'DP', ZLAY_DESC: '03-PREÇO DE|POR-75X30' },
];

beforeAll(() => clock.set(new Date('2026-03-02T12:00:00Z')));
afterAll(() => clock.set());

const offer = (valorOferta: number, validadeOfertaFinal = '') =>
  ({ valorOferta, valorOriginal: 10, promoAtivo: 1, validadeOfertaFinal }) as IDizezuvuPrice;
const cheaper = { priceStartingAt: '8.00', quantityStartingAt: '3' };

test.each([
  ['no offer', { priceCurrent: '10.00' }, offer(0), 'PN'],
  ['an offer', { priceCurrent: '10.00', ...cheaper }, offer(9), 'DP'],
  ['an offer until later today', { priceCurrent: '10.00' }, offer(9, '2026-03-02T23:00:00Z'), 'DP'],
  ['an offer that is over', { priceCurrent: '10.00' }, offer(9, '2026-03-01'), 'PN'],
  ['an offer without a readable end', { priceCurrent: '10.00' }, offer(9, '??'), 'DP'],
  ['an offer switched off', { priceCurrent: '10.00' }, { ...offer(9), promoAtivo: 0 }, 'PN'],
  ['just under 2 percent', { priceCurrent: '10.00' }, offer(9.8), 'PN'],
  ['just over 9 cents', { priceCurrent: '2.00' }, offer(1.91), 'DP'],
  ['under 9 cents', { priceCurrent: '1.00' }, offer(0.92), 'PN'],
  ['cheaper from three on', { priceCurrent: '10.00', ...cheaper }, offer(0), 'APD'],
  ['not cheaper', { priceCurrent: '8.00', ...cheaper }, offer(0), 'PN'],
  ['from none on', { priceCurrent: '10.00', ...cheaper, quantityStartingAt: '0' }, offer(0), 'PN'],
])('%s', (_, product, dizezuvu, model) => {
  expect(checkLabelType(MODELS, product as IProduct, dizezuvu as IDizezuvuPrice)).toBe(model);
});

test('printers without the model leave the choice open', () => {
  expect(checkLabelType(MODELS.slice(0, 2), { priceCurrent: '10.00' }, offer(9))).toBeUndefined();
});
