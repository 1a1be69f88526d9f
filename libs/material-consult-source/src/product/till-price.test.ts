import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { fallbackTillPrice } from '../lookup/fallback-till-price';
import type { TillPrice } from '../lookup/use-till-price';
import { differingTillPrice } from './till-price';

const OFFER_PRICE = { valorOferta: 9.9, valorOriginal: 12, promoAtivo: 1 } as IDizezuvuPrice;
const OFFER = { priceCurrent: '9.90', priceRegular: '12' };
const spaced = (price?: string) => price?.replace(/\s/g, ' ');

// `priceCurrent` is the ERP's price, and `price` the one in the notice. Without a `price` no notice is expected.
test.each<[string, TillPrice & { priceCurrent?: string; price?: string }]>([
  ['the same offer', { priceCurrent: '9.90', dizezuvu: OFFER_PRICE }],
  [
    'an offer that the tills have switched off',
    { priceCurrent: '9.90', dizezuvu: { ...OFFER_PRICE, promoAtivo: 0 }, price: 'R$ 12,00' },
  ],
  ['a cent less', { priceCurrent: '9.91', dizezuvu: OFFER_PRICE, price: 'R$ 9,90' }],
  ['no price on the shelf', { dizezuvu: OFFER_PRICE, price: 'R$ 9,90' }],
  ['no word from the tills', { priceCurrent: '9.90' }],
  [
    'tills that have yet to answer',
    {
      priceCurrent: '9.90',
      dizezuvu: fallbackTillPrice(OFFER),
      pendingTillPrice: Promise.resolve(OFFER_PRICE),
    },
  ],
  [
    'an offer that only the ERP tells',
    { priceCurrent: '9.90', dizezuvu: fallbackTillPrice(OFFER), price: 'R$ 12,00' },
  ],
])('the price in the notice, for %s', (_, { priceCurrent, price, ...tillPrice }) => {
  expect(spaced(differingTillPrice({ priceCurrent }, tillPrice)?.price)).toBe(price);
});
