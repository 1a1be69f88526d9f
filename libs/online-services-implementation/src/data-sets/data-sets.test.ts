import type { QueryInput } from '@mobile/sales-module';
import { expect, test } from 'vitest';
import { dataSets } from './data-sets';

test.each([
  { dataKey: 'stores', store: '123', ending: ':stores:["123"]' },
  { dataKey: 'productsByStore', store: '123', ending: ':storeId:123' },
  { dataKey: 'productsByStore', store: undefined, ending: ':storeId:null' },
] as const)('the cache key of $dataKey for store $store ends in $ending', (row) => {
  const [name, ids] = dataSets.find({ ids: { store: row.store } } as QueryInput, row.dataKey) ?? [];
  expect(name && ids && dataSets.cacheKey(name, ids).endsWith(row.ending)).toBe(true);
});
