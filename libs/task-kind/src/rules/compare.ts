type Comparable = string | number;

/** By character code, not by locale: the lists of all stores are in the same order on every phone. */
export const compare = (a: Comparable, b: Comparable): number => (a < b ? -1 : a > b ? 1 : 0);

export const by =
  <Item>(key: (item: Item) => Comparable, direction: 1 | -1 = 1) =>
  (a: Item, b: Item): number =>
    direction * compare(key(a), key(b));
