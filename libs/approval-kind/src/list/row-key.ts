const keys = new WeakMap<object, number>();
let lastKey = 0;

/** A key for a row of the list. Two approvals may have equal records, so `genMD5` would not do. */
export function rowKey(approval: object): number {
  const key = keys.get(approval) ?? ++lastKey;
  keys.set(approval, key);
  return key;
}
