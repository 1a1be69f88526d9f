import type { IQidItem, IQidPreCollection } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { createMovementLines } from './movement-lines';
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
  createMovementLines({ IV_WERKS: 'B031', PRODUTOS } as IQidPreCollection).map(
    ({ IV_MATERIAL, IV_QUANTIDADE }) => `${IV_QUANTIDADE} of ${IV_MATERIAL.replace(/^0+/, '')}`,
  );

test('a product that was scanned several times is sent as one line, in its first place', () => {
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
  { typed: '1,6', inStock: '1.500', isAbove: true },
  { typed: '1,5', inStock: '1.500', isAbove: false },
  // No quantity counts as 0, which is more than a stock below zero.
  { typed: '', inStock: '-2', isAbove: true },
  { typed: '9', inStock: '', isAbove: false },
  { typed: '9', inStock: undefined, isAbove: false },
])('the quantity "$typed" is above a stock of "$inStock": $isAbove', (row) => {
  const { typed, inStock, isAbove } = row;
  expect(isAboveStock({ ...item('789', '1', typed), inStock })).toBe(isAbove);
});
