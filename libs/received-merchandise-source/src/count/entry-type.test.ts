import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import type { CountedItem, EntryType } from './counted-item';
import { entryTypeOf, objectionToEntryType } from './entry-type';

test.each([
  // 789 is the bar code of the unit in which the product is sold. If that unit is a pack, a pack was scanned.
  ['0000007', 'FD', 'sku'],
  ['789', 'FD', 'dun14'],
  ['789', 'UN', 'ean'],
  ['789', 'kg', 'ean'],
  ['790', 'FD', 'ean'],
  ['789', null, 'dun14'],
])('the code %s of a product with the sale unit %s is its %s', (code, saleUnit, type) => {
  expect(entryTypeOf(code, { sku: 7, ean: 789, saleUnit } as unknown as IProduct)).toBe(type);
});

test.each<{ scanned: EntryType; before?: EntryType; objection?: string }>([
  {
    scanned: 'dun14',
    before: 'ean',
    objection: 'Você iniciou a contagem utilizando o EAN/SKU',
  },
  { scanned: 'sku', before: 'dun14', objection: 'Você iniciou a contagem utilizando o DUN14' },
  { scanned: 'sku', before: 'ean' },
  { scanned: 'dun14', before: 'dun14' },
  { scanned: 'dun14', before: 'DUN14' as EntryType }, // as another phone may have written it
  { scanned: 'dun14' },
])('a product scanned by $scanned, and before by $before: $objection', (row) => {
  const { scanned, before, objection } = row;
  const previous = before && ({ entryType: before } as CountedItem);
  expect(objectionToEntryType(scanned, previous)).toBe(objection);
});
