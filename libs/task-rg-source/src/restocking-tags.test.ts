import type { IProduct } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import type { IRestocking } from './restocking';
import { getRestockingTags } from './restocking-tags';

// Both the task and the product can bring a tag. A product is sold out when less than one unit is left. Origins count
// only in capitals, and a promotion that ends on a day of zeros is none.
test.each<[Partial<IRestocking>, Partial<IProduct> | undefined, string]>([
  [{}, undefined, ''],
  [{ stock: 0 }, {}, ''],
  [
    { flag_no_stock: true, flag_promo: true, flag_date_critical: true },
    undefined,
    'Sem estoque, Promoção, Data Crítica',
  ],
  [
    { origin: 'LCM' },
    { stockInventory: '0.400', inactive: true },
    'Inativo, Sem estoque, Auditoria de LCM',
  ],
  [
    { origin: 'ANE' },
    { stockInventory: '1.000', promotionEndDate: '20260310' },
    'Promoção, Armazenado não Exposto',
  ],
  [{ origin: 'ane' }, { stockInventory: '', promotionEndDate: '00000000' }, ''],
])('a task with %j, about a product with %j, has the tags "%s"', (task, product, tags) => {
  const marked = getRestockingTags(task as IRestocking, product as IProduct);
  expect(marked.map(({ text }) => text).join(', ')).toBe(tags);
});
