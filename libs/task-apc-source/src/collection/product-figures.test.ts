import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { stockText } from './product-figures';

test.each([
  [{ stockInventory: '7' }, '7 UN'],
  [{ stockInventory: '7.5', weightVariable: true }, '7,500 UN'],
  [{ stockInventory: null }, '0 UN'],
  [{}, '-'],
])('the stock of %o reads %s', (product, text) => {
  expect(stockText({ ...product, saleUnit: 'UN' } as IProduct)).toBe(text.replace(' ', '\u00a0'));
});
