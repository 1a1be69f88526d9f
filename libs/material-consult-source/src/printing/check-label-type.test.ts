import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { checkLabelType } from './check-label-type';

/** The printers also have models of other names, some of them numbers. */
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

// DP shows the old price and the offer's, which must be at least 2 percent and 9 cents lower. APD shows a lower price
// from some quantity on. All other products get PN, with one price.
test.each([
  ['no offer', { product: { priceCurrent: '10.00' }, dizezuvu: offer(0), model: 'PN' }],
  ['an offer', { product: { priceCurrent: '10.00', ...cheaper }, dizezuvu: offer(9), model: 'DP' }],
  [
    'an offer until later today',
    { product: { priceCurrent: '10.00' }, dizezuvu: offer(9, '2026-03-02T23:00:00Z'), model: 'DP' },
  ],
  [
    'an offer that is over',
    { product: { priceCurrent: '10.00' }, dizezuvu: offer(9, '2026-03-01'), model: 'PN' },
  ],
  [
    'an offer without a readable end',
    { product: { priceCurrent: '10.00' }, dizezuvu: offer(9, '??'), model: 'DP' },
  ],
  [
    'an offer switched off',
    { product: { priceCurrent: '10.00' }, dizezuvu: { ...offer(9), promoAtivo: 0 }, model: 'PN' },
  ],
  [
    'an offer that is not quite 2 percent cheaper',
    { product: { priceCurrent: '10.00' }, dizezuvu: offer(9.8), model: 'PN' },
  ],
  [
    'an offer that is 9 cents cheaper',
    { product: { priceCurrent: '2.00' }, dizezuvu: offer(1.91), model: 'DP' },
  ],
  [
    'an offer that is 8 cents cheaper',
    { product: { priceCurrent: '1.00' }, dizezuvu: offer(0.92), model: 'PN' },
  ],
  [
    'a lower price from three pieces on',
    { product: { priceCurrent: '10.00', ...cheaper }, dizezuvu: offer(0), model: 'APD' },
  ],
  [
    'a price from three pieces on that is not lower',
    { product: { priceCurrent: '8.00', ...cheaper }, dizezuvu: offer(0), model: 'PN' },
  ],
  [
    'a lower price from zero pieces on',
    {
      product: { priceCurrent: '10.00', ...cheaper, quantityStartingAt: '0' },
      dizezuvu: offer(0),
      model: 'PN',
    },
  ],
])('the label model for %s', (_, { product, dizezuvu, model }) => {
  expect(checkLabelType(MODELS, product as IProduct, dizezuvu as IDizezuvuPrice)).toBe(model);
});

test('printers without the model leave the choice open', () => {
  expect(checkLabelType(MODELS.slice(0, 2), { priceCurrent: '10.00' }, offer(9))).toBeUndefined();
});
