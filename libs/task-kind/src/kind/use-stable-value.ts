import { useState } from 'react';

function isSame(a: object, b: object): boolean {
  const [mine, others] = [Object.entries(a), Object.values(b)];
  return (
    mine.length === others.length &&
    mine.every(([key, value]) => Object.is(value, b[key as keyof typeof b]))
  );
}

/**
 * Gives the previous list or record while the new one holds the same, so that nothing is rendered again, and while
 * `value` is undefined.
 */
export function useStableValue<Value extends object | undefined>(value: Value): Value {
  const [kept, setKept] = useState(value);
  if (!value || value === kept || (kept && isSame(value, kept))) return kept;
  setKept(value);
  return value;
}
