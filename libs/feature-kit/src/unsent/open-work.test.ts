import { expect, test } from 'vitest';
import { mergeOpenWork, type WorkItems } from './open-work';

const tool: WorkItems<{ id: number; items: string[] }, string> = {
  itemsOf: ({ items }) => items,
  withItems: (work, items) => ({ ...work, items }),
  keyOf: (item) => item.slice(0, 1),
};
const order = (items: string) => ({ id: 1, items: items.split(' ') });

/** Four versions of one order. Each item is a product and its quantity: "a2 b1" means two of "a" and one of "b". */
interface Row {
  what: string;
  /** The order as it stood in the list when it was opened. Missing if it was never saved. */
  saved?: string;
  /** The order as it lay open when the app ended. */
  open: string;
  /** The order as the list has it by now, after colleagues have worked on it. */
  now?: string;
  /** The order as it stands in the list in the end. */
  joined?: string;
}

test.each<Row>([
  { what: 'an order that was never saved joins the list', open: 'a1', joined: 'a1' },
  {
    what: 'an order that no colleague has changed is listed as it lay open',
    saved: 'a1 b1',
    open: 'a2 b1',
    now: 'a1 b1',
    joined: 'a2 b1',
  },
  {
    what: 'an order that a colleague has sent or deleted stays away',
    saved: 'a1',
    open: 'a2 b1',
  },
  {
    what: 'a product that was added here joins one that a colleague has added',
    saved: 'a1',
    open: 'a1 b1',
    now: 'a1 c1',
    joined: 'a1 c1 b1',
  },
  {
    what: 'a quantity that was changed here joins another that a colleague has changed',
    saved: 'a1 b1',
    open: 'a2 b1',
    now: 'a1 b2',
    joined: 'b2 a2',
  },
  {
    what: 'where a colleague has changed the same product, their quantity stays',
    saved: 'a1 b1',
    open: 'a2 b2',
    now: 'a5 b1',
    joined: 'a5 b2',
  },
  {
    what: 'a product that was removed here goes, and so does one that a colleague has removed',
    saved: 'a1 b1 c1',
    open: 'b1 c1',
    now: 'a1 b1',
    joined: 'b1',
  },
  {
    what: 'all items of a product are kept when it stands in the order twice',
    saved: 'a1',
    open: 'a1 a2',
    now: 'a1 b1',
    joined: 'b1 a1 a2',
  },
])('after the app has ended: $what', ({ saved, open, now, joined }) => {
  const others = { id: 2, items: ['z1'] };
  const list = [others, ...(now ? [order(now)] : [])];
  const left = { work: order(open), saved: saved ? order(saved) : undefined };
  expect(mergeOpenWork(list, left, tool)).toEqual([others, ...(joined ? [order(joined)] : [])]);
});
