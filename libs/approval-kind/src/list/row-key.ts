const keys = new WeakMap<object, number>();
let last = 0;

/** Tells rows apart, also those of approvals that say the very same. */
export function rowKey(approval: object): number {
  const key = keys.get(approval) ?? ++last;
  keys.set(approval, key);
  return key;
}
