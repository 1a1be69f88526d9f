import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { unknownTillPrice } from '../lookup/price-of-product';
import { tillNotice } from './till-price';

const tills = { valorOferta: 9.9, valorOriginal: 12, promoAtivo: 1 } as IDizezuvuPrice;
const OFFER = { priceCurrent: '9.90', priceRegular: '12' };
const spaced = (price?: string) => price?.replace(/\s/g, ' ');

// `priceCurrent` is the ERP's price, and `price` the one in the notice. Without a `price` no notice is expected.
test.each<[string, { priceCurrent?: string; dizezuvu?: IDizezuvuPrice; price?: string }]>([
  ['the same offer', { priceCurrent: '9.90', dizezuvu: tills }],
  [
    'an offer that the tills have switched off',
    { priceCurrent: '9.90', dizezuvu: { ...tills, promoAtivo: 0 }, price: 'R$ 12,00' },
  ],
  ['a cent less', { priceCurrent: '9.91', dizezuvu: tills, price: 'R$ 9,90' }],
  ['no price on the shelf', { dizezuvu: tills, price: 'R$ 9,90' }],
  ['no word from the tills', { priceCurrent: '9.90' }],
  [
    'an offer that only the ERP tells',
    { priceCurrent: '9.90', dizezuvu: unknownTillPrice(OFFER), price: 'R$ 12,00' },
  ],
])('the price in the notice, for %s', (_, { priceCurrent, dizezuvu, price }) => {
  expect(spaced(tillNotice({ priceCurrent }, { dizezuvu })?.price)).toBe(price);
});

test.each([
  { lateTills: 'asked', priceCurrent: '9.91', title: 'ainda não foi informado', price: '-' },
  { lateTills: 'silent', priceCurrent: '9.91', title: 'não pôde ser consultado', price: '-' },
  { lateTills: 'answered', priceCurrent: '9.91', title: 'é diferente', price: 'R$ 9,90' },
  { lateTills: 'answered', priceCurrent: '9.90', title: 'são iguais', price: 'R$ 9,90' },
] as const)(
  'the notice for late tills that are "$lateTills", beside an ERP price of $priceCurrent',
  ({ lateTills, priceCurrent, title, price }) => {
    const notice = tillNotice({ priceCurrent }, { dizezuvu: tills, lateTills });
    expect(notice?.title).toContain(title);
    expect(spaced(notice?.price)).toBe(price);
  },
);
