import { expect, test } from 'vitest';
import { getStockTags } from './stock-tags';

// Missing stock counts as none. A stock that can't be read gets no tag.
test.each([
  ['0.000', 'Sem estoque'],
  [undefined, 'Sem estoque'],
  [null, 'Sem estoque'],
  [-3, 'Estoque negativo'],
  ['0.4', undefined],
  [12, undefined],
  ['many', undefined],
])('a stock of %s is marked %s', (stock, tag) => expect(getStockTags(stock)[0]?.text).toBe(tag));
