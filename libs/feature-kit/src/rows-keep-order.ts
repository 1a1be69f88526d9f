import type { Key } from 'react';

/**
 * Whether the rows that stayed follow each other as before, whatever came and went between them. Only then can
 * `VirtualList` leave the row that the user is reading where it is.
 */
export function rowsKeepOrder(before: Key[], after: Key[]): boolean {
  const positions = new Map(before.map((key, position) => [key, position]));
  let last = -1;
  for (const key of after) {
    const position = positions.get(key);
    if (position === undefined) continue;
    if (position < last) return false;
    last = position;
  }
  return true;
}
