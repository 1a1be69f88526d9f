import type { IQidItem } from '@mobile/ondra-br-common-components';

const keys = new WeakMap<IQidItem, number>();
let last = 0;

/**
 * A product read twice stands there twice. Each row has a key of its own, not its place: else the next product would
 * take the place of a removed one under the finger, and be removed by the second half of a double tap.
 */
export function rowKey(item: IQidItem): number {
  const key = keys.get(item) ?? ++last;
  keys.set(item, key);
  return key;
}

/** The item as it is now, in the row of the former one. */
export function inRowOf(former: IQidItem, item: IQidItem): IQidItem {
  keys.set(item, rowKey(former));
  return item;
}
