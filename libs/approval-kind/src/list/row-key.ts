const keys = new WeakMap<object, number>();
let last = 0;

/** A key for a row of the list. Two approvals may have equal records, so their identity would not do. */
export function rowKey(approval: object): number {
  const key = keys.get(approval) ?? ++last;
  keys.set(approval, key);
  return key;
}
