import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import type { CountedItem, EntryType } from './counted-item';
import { entryTypeOf, otherWay } from './entry-type';

test.each([
  ['0000007', 'FD', 'sku'],
  ['789', 'FD', 'dun14'],
  ['789', 'UN', 'ean'],
  ['789', 'kg', 'ean'],
  ['790', 'FD', 'ean'],
  ['789', null, 'dun14'],
])('the code %s of a product sold by %s is its %s', (code, saleUnit, type) => {
  expect(entryTypeOf(code, { sku: 7, ean: 789, saleUnit } as unknown as IProduct)).toBe(type);
});

test.each<[EntryType, EntryType | undefined, string | undefined]>([
  ['dun14', 'ean', 'Você iniciou a contagem utilizando o EAN/SKU'],
  ['sku', 'dun14', 'Você iniciou a contagem utilizando o DUN14'],
  ['sku', 'ean', undefined],
  ['dun14', 'dun14', undefined],
  ['dun14', undefined, undefined],
])('%s after %s', (type, entryType, objection) => {
  expect(otherWay(type, entryType && ({ entryType } as CountedItem))).toBe(objection);
});
