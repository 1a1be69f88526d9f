import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { posPrice } from './pos-price';

test.each([
  [{ valorOferta: 8, valorOriginal: 10, promoAtivo: 1 }, 8, 8],
  [{ valorOferta: 8, valorOriginal: 10, promoAtivo: 0 }, 10, 8],
  [{ valorOferta: 0, valorOriginal: 10, promoAtivo: 1 }, 10, 10],
  [{ valorOferta: null, valorOriginal: null }, 0, 0],
  [{}, 0, 0],
  [undefined, 0, 0],
])('%j costs %d, or %d where offers that are switched off count, too', (answer, price, withAll) => {
  const record = answer as IDizezuvuPrice;
  expect(posPrice(record)).toBe(price);
  expect(posPrice(record, { activeOnly: false })).toBe(withAll);
});
