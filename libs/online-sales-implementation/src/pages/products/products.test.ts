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

test('once a search is cleared the rows from before are there, and a failure takes no rows away', () => {
  const ok = { responseStatus: true };
  let held = holdRows({ place: 'a' }, 'a', { ...ok, sales: [MILK, BREAD] });
  held = holdRows(held, 'a', { ...ok, sales: [MILK], search: 'leite' });
  expect(rowsFor(held, 'leite int')).toEqual([MILK]);
  expect(rowsFor(held, '')).toEqual([MILK, BREAD]);

  held = holdRows(held, 'a', { responseStatus: false, sales: [] });
  expect(rowsFor(held, 'leite')).toEqual([MILK]);

  const searched = holdRows({ place: 'c' }, 'c', { ...ok, sales: [MILK], search: 'leite' });
  expect(['leite', 'lei', ''].map((text) => lacksRows(searched, text))).toEqual([
    false,
    true,
    true,
  ]);

  held = holdRows(held, 'b', { responseStatus: false, sales: [] });
  expect(rowsFor(held, '')).toBeUndefined();
});
