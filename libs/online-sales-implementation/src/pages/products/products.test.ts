import { type ISalesRecord, type SalesInfo, searchProducts } from '@mobile/sales-module';
import { expect, test } from 'vitest';
import { cacheRows, needsUnsearchedRows, rowsForSearch } from './cached-rows';
import { filterByTags, tagLabelsOf } from './tags';

const row = (info: SalesInfo) => ({ info }) as ISalesRecord;
const MILK = row({ _materialName: 'LEITE INTEGRAL', _sku: '101', _ean: '789', _tags: [1, 0] });
const BREAD = row({ _materialName: 'PÃO', _sku: '202', _tags: [6, 9] });

test('products are found by name and codes, and offer the tags that they carry', () => {
  const found = ['leite', '202', '789', ''].map((text) => searchProducts([MILK, BREAD], text));
  expect(found).toEqual([[MILK], [BREAD], [MILK], [MILK, BREAD]]);
  expect(filterByTags([MILK, BREAD], [1, 2])).toEqual([MILK]);
  expect(tagLabelsOf([MILK, BREAD])).toEqual({ 1: 'OF3', 6: 'Devolução' });
});

const LOADED = { responseStatus: true };
const FAILED = { responseStatus: false, sales: [] };

test('once a search is cleared the rows from before are there, and a failure takes no rows away', () => {
  const key = 'biscuits';
  let cached = cacheRows({ key }, key, { ...LOADED, sales: [MILK, BREAD] });
  cached = cacheRows(cached, key, { ...LOADED, sales: [MILK], search: 'leite' });
  expect(rowsForSearch(cached, 'leite int')).toEqual([MILK]);
  expect(rowsForSearch(cached, '')).toEqual([MILK, BREAD]);

  cached = cacheRows(cached, key, FAILED);
  expect(rowsForSearch(cached, 'leite')).toEqual([MILK]);

  cached = cacheRows(cached, 'another section', FAILED);
  expect(rowsForSearch(cached, '')).toBeUndefined();
});

test('a page that was opened with a search lacks rows as soon as the search is shortened', () => {
  const key = 'biscuits';
  const cached = cacheRows({ key }, key, { ...LOADED, sales: [MILK], search: 'leite' });
  expect(needsUnsearchedRows(cached, 'leite')).toBe(false);
  expect(needsUnsearchedRows(cached, 'lei')).toBe(true);
  expect(needsUnsearchedRows(cached, '')).toBe(true);
});
