import type { IQidItem, IQidPreCollection } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { movementLines } from './movement-lines';
import { isAboveStock } from './quantity';

const item = (ean: string, sku: string, qtdy?: string): IQidItem => ({
  preCollectionId: 1,
  description: 'Arroz',
  ean,
  sku,
  qtdy,
  weightVariable: true,
});

const sent = (...PRODUTOS: IQidItem[]) =>
  movementLines({ IV_WERKS: 'B031', PRODUTOS } as IQidPreCollection).map(
    ({ IV_MATERIAL, IV_QUANTIDADE }) => `${IV_QUANTIDADE} of ${IV_MATERIAL.replace(/^0+/, '')}`,
  );

test('a product read several times is moved once, in its first place', () => {
  const read = [item('789', '1', '0,1'), item('788', '2', '4'), item('789', '1', '0,2')];
  expect(sent(...read)).toEqual(['0.3 of 789', '4 of 788']);
  expect(sent(item('', '5', '1'), item('', '6', '1'), item('', '5', '2'))).toEqual([
    '3 of 5',
    '1 of 6',
  ]);
});

test.each([
  ['1,250', ['1.250 of 789']],
  ['1,', ['1 of 789']],
  ['0', []],
  ['', []],
  [undefined, []],
])('a quantity left as "%s" is sent as %j', (qtdy, lines) => {
  expect(sent(item('789', '1', qtdy))).toEqual(lines);
});

test.each([
  ['1.500', '1,6', true],
  ['1.500', '1,5', false],
  ['-2', '', true],
  ['', '9', false],
  [undefined, '9', false],
])('of a stock of "%s", "%s" is too much: %s', (inStock, qtdy, isTooMuch) => {
  expect(isAboveStock({ ...item('789', '1', qtdy), inStock })).toBe(isTooMuch);
});
