import { useState } from 'react';

function isSame(a: object, b: object): boolean {
  const [mine, others] = [Object.entries(a), Object.values(b)];
  return (
    mine.length === others.length &&
    mine.every(([key, value]) => Object.is(value, b[key as keyof typeof b]))
  );
}

/**
 * The list or record of before for as long as it holds the same, so that what is drawn from it stays as it is. Also
 * while there is none.
 */
export function useSteady<Value extends object | undefined>(value: Value): Value {
  const [kept, setKept] = useState(value);
  if (!value || value === kept || (kept && isSame(value, kept))) return kept;
  setKept(value);
  return value;
}
