import type { Key } from 'react';

/**
 * A key for each row, and never the same one twice: services leave out numbers or give them to two records, and rows
 * that share a key stay behind as ghosts.
 */
export function rowKeys<Item>(
  items: readonly Item[],
  keyOf: (item: Item) => Key | null | undefined,
): Key[] {
  const counts = new Map<Key, number>();
  return items.map((item) => {
    const key = keyOf(item) ?? '';
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    // An empty key counts as a missing one. "again" keeps the keys made here apart from those of the services.
    return count > 0 || key === '' ? `${key} ${count} again` : key;
  });
}
