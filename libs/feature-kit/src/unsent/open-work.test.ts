import { expect, test } from 'vitest';
import { type WorkItems, withLeftOpen } from './open-work';

const tool: WorkItems<{ id: number; items: string[] }, string> = {
  itemsOf: ({ items }) => items,
  withItems: (work, items) => ({ ...work, items }),
  keyOf: (item) => item.slice(0, 1),
};
const order = (items: string) => ({ id: 1, items: items.split(' ') });

/** Each item is a product and its quantity, such as "a1". */
interface Row {
  order: string;
  /** As it was when it was opened. */
  saved?: string;
  /** As it lay open when the app ended. */
  open: string;
  /** As the list has it by now. */
  now?: string;
  joined?: string;
}

test.each<Row>([
  { order: 'never saved', open: 'a1', joined: 'a1' },
  { order: 'saved as it was opened', saved: 'a1 b1', open: 'a2 b1', now: 'a1 b1', joined: 'a2 b1' },
  { order: 'sent or deleted by a colleague', saved: 'a1', open: 'a2 b1' },
  {
    order: 'added to by a colleague, too',
    saved: 'a1',
    open: 'a1 b1',
    now: 'a1 c1',
    joined: 'a1 c1 b1',
  },
  {
    order: 'changed in one product here, in another there',
    saved: 'a1 b1',
    open: 'a2 b1',
    now: 'a1 b2',
    joined: 'b2 a2',
  },
  {
    order: 'changed in the same product by a colleague, too',
    saved: 'a1 b1',
    open: 'a2 b2',
    now: 'a5 b1',
    joined: 'a5 b2',
  },
  {
    order: 'rid of one product here, of another there',
    saved: 'a1 b1 c1',
    open: 'b1 c1',
    now: 'a1 b1',
    joined: 'b1',
  },
  { order: 'saved before, in an older version', open: 'a2', now: 'a1 b1', joined: 'b1 a2' },
  {
    order: 'read twice of one product, and added to',
    saved: 'a1',
    open: 'a1 a2',
    now: 'a1 b1',
    joined: 'b1 a1 a2',
  },
])('an order that lay open when the app ended, $order', ({ saved, open, now, joined }) => {
  const others = { id: 2, items: ['z1'] };
  const list = [others, ...(now ? [order(now)] : [])];
  const left = { work: order(open), saved: saved ? order(saved) : undefined };
  expect(withLeftOpen(list, left, tool)).toEqual([others, ...(joined ? [order(joined)] : [])]);
});
