type Comparable = string | number;

/** Compares by character code and not by locale, so that a list has the same order on every phone. */
export const compare = (a: Comparable, b: Comparable): number => (a < b ? -1 : a > b ? 1 : 0);

export const by =
  <Item>(key: (item: Item) => Comparable, direction: 1 | -1 = 1) =>
  (a: Item, b: Item): number =>
    direction * compare(key(a), key(b));
