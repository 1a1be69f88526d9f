import { expect, test } from 'vitest';
import type { ILostSale } from './lost-sale';
import { getRowTags } from './row-tags';

// A missing stock counts as none. A stock that can't be read gets no tag.
test.each<[Partial<ILostSale>, string]>([
  [{ stock: 4, origin: 'APV' }, ''],
  [{ stock: -2, origin: 'FRC' }, 'Sem estoque, Uber'],
  [{ origin: 'FRCC' }, 'Sem estoque, eCommerce'],
  [{ stock: 'x' as never, origin: 'frc' }, ''],
])('an alert with %j has the tags "%s"', (task, tags) => {
  expect(
    getRowTags(task as ILostSale)
      .map(({ text }) => text)
      .join(', '),
  ).toBe(tags);
});
