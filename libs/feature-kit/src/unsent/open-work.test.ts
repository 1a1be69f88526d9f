import { expect, test } from 'vitest';
import { type WorkItems, withLeftOpen } from './open-work';

const tool: WorkItems<{ id: number; items: string[] }, string> = {
  itemsOf: ({ items }) => items,
  withItems: (work, items) => ({ ...work, items }),
  keyOf: (item) => item.slice(0, 1),
};
const order = (items: string) => ({ id: 1, items: items.split(' ') });

// Each item is a product and its quantity.
test.each([
  ['never saved', undefined, 'a1', undefined, 'a1'],
  ['saved as it was opened', 'a1 b1', 'a2 b1', 'a1 b1', 'a2 b1'],
  ['sent or deleted by a colleague', 'a1', 'a2 b1', undefined, undefined],
  ['added to by a colleague, too', 'a1', 'a1 b1', 'a1 c1', 'a1 c1 b1'],
  ['changed in one product here, in another there', 'a1 b1', 'a2 b1', 'a1 b2', 'b2 a2'],
  ['changed in the same product by a colleague, too', 'a1 b1', 'a2 b2', 'a5 b1', 'a5 b2'],
  ['rid of one product here, of another there', 'a1 b1 c1', 'b1 c1', 'a1 b1', 'b1'],
  ['saved before, in an older version', undefined, 'a2', 'a1 b1', 'b1 a2'],
  ['read twice of one product, and added to', 'a1', 'a1 a2', 'a1 b1', 'b1 a1 a2'],
])('an order that lay open when the app ended, %s', (_, saved, open, now, joined) => {
  const others = { id: 2, items: ['z1'] };
  const list = [others, ...(now ? [order(now)] : [])];
  const left = { work: order(open), saved: saved ? order(saved) : undefined };
  expect(withLeftOpen(list, left, tool)).toEqual([others, ...(joined ? [order(joined)] : [])]);
});
