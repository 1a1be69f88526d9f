import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { formatStock } from './product-figures';

test.each([
  [{ stockInventory: '7' }, '7 UN'],
  [{ stockInventory: '7.5', weightVariable: true }, '7,500 UN'],
  [{ stockInventory: null }, '0 UN'],
  [{}, '-'],
])('the stock of %o reads %s', (product, text) => {
  expect(formatStock({ ...product, saleUnit: 'UN' } as IProduct)).toBe(text.replace(' ', '\u00a0'));
});
