import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { unknownTillPrice } from '../lookup/price-of-product';
import { tillNotice } from './till-price';

const tills = { valorOferta: 9.9, valorOriginal: 12, promoAtivo: 1 } as IDizezuvuPrice;
const OFFER = { priceCurrent: '9.90', priceRegular: '12' };
const spaced = (price?: string) => price?.replace(/\s/g, ' ');

test.each([
  ['the same offer', '9.90', tills, undefined],
  ['an offer that the tills have switched off', '9.90', { ...tills, promoAtivo: 0 }, 'R$ 12,00'],
  ['a cent less', '9.91', tills, 'R$ 9,90'],
  ['no price on the shelf', undefined, tills, 'R$ 9,90'],
  ['no word from the tills', '9.90', undefined, undefined],
  ['an offer that only the ERP tells', '9.90', unknownTillPrice(OFFER), undefined],
  ['no price but the regular one', '', unknownTillPrice({ priceRegular: '12' }), undefined],
])('%s', (_, priceCurrent, dizezuvu, price) => {
  expect(spaced(tillNotice({ priceCurrent }, { dizezuvu })?.price)).toBe(price);
});

test.each([
  ['asked', '9.91', 'ainda não foi informado', '-'],
  ['silent', '9.91', 'não pôde ser consultado', '-'],
  ['answered', '9.91', 'é diferente', 'R$ 9,90'],
  ['answered', '9.90', 'são iguais', 'R$ 9,90'],
] as const)(
  'tills that are %s late, for a price of %s',
  (lateTills, priceCurrent, title, price) => {
    const notice = tillNotice({ priceCurrent }, { dizezuvu: tills, lateTills });
    expect(notice?.title).toContain(title);
    expect(spaced(notice?.price)).toBe(price);
  },
);
