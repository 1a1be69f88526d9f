import type { IQidItem } from '@mobile/ondra-br-common-components';

const keys = new WeakMap<IQidItem, number>();
let lastKey = 0;

/**
 * A row's key can't be the product, which may have been scanned twice. Nor can it be the place: when a double tap
 * removes a row, the next row would take its key and be removed by the second tap.
 */
export function rowKey(item: IQidItem): number {
  const key = keys.get(item) ?? ++lastKey;
  keys.set(item, key);
  return key;
}

/** Gives a changed item the row key of the item that it replaces. */
export function keepRowKey(former: IQidItem, item: IQidItem): IQidItem {
  keys.set(item, rowKey(former));
  return item;
}
