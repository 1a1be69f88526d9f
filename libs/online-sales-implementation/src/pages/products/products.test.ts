import { type ISalesRecord, type SalesInfo, searchProducts } from '@mobile/sales-module';
import { expect, test } from 'vitest';
import { holdRows, lacksRows, rowsFor } from './held-rows';
import { tagsIn, withTags } from './tags';

const row = (info: SalesInfo) => ({ info }) as ISalesRecord;
const MILK = row({ _materialName: 'LEITE INTEGRAL', _sku: '101', _ean: '789', _tags: [1, 0] });
const BREAD = row({ _materialName: 'PÃO', _sku: '202', _tags: [6, 9] });

test('products are found by name and codes, and offer the tags that they carry', () => {
  const found = ['leite', '202', '789', ''].map((text) => searchProducts([MILK, BREAD], text));
  expect(found).toEqual([[MILK], [BREAD], [MILK], [MILK, BREAD]]);
  expect(withTags([MILK, BREAD], [1, 2])).toEqual([MILK]);
  expect(tagsIn([MILK, BREAD])).toEqual({ 1: 'OF3', 6: 'Devolução' });
});

const LOADED = { responseStatus: true };
const FAILED = { responseStatus: false, sales: [] };

test('once a search is cleared the rows from before are there, and a failure takes no rows away', () => {
  const place = 'biscuits';
  let held = holdRows({ place }, place, { ...LOADED, sales: [MILK, BREAD] });
  held = holdRows(held, place, { ...LOADED, sales: [MILK], search: 'leite' });
  expect(rowsFor(held, 'leite int')).toEqual([MILK]);
  expect(rowsFor(held, '')).toEqual([MILK, BREAD]);

  held = holdRows(held, place, FAILED);
  expect(rowsFor(held, 'leite')).toEqual([MILK]);

  held = holdRows(held, 'another section', FAILED);
  expect(rowsFor(held, '')).toBeUndefined();
});

test('a page that was opened with a search lacks rows as soon as the search is shortened', () => {
  const place = 'biscuits';
  const held = holdRows({ place }, place, { ...LOADED, sales: [MILK], search: 'leite' });
  expect(lacksRows(held, 'leite')).toBe(false);
  expect(lacksRows(held, 'lei')).toBe(true);
  expect(lacksRows(held, '')).toBe(true);
});
