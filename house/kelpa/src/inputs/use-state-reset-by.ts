import { useState } from 'react';

/** State that begins anew whenever `key` changes. */
export function useStateResetBy<T>(key: unknown, initial: T) {
  const [state, setState] = useState(initial);
  const [lastKey, setLastKey] = useState(key);
  if (!Object.is(lastKey, key)) {
    setLastKey(() => key);
    setState(() => initial);
  }
  return [state, setState] as const;
}
