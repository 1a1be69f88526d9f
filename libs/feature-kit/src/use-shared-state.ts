import { useMemo, useSyncExternalStore } from 'react';
import type { SharedState } from './create-shared-state';

/**
 * Gives the values of a state as `members`, each as it is when it is read, and a `version` that changes only when a
 * value that was read has changed. A member can also be read before the state has it.
 */
export function readMembers<Values extends object>(state: SharedState<Values>) {
  const readValues = new Map<PropertyKey, unknown>();
  let version = 0;
  const currentValue = (name: PropertyKey): unknown => state.get()[name as keyof Values];

  function read(name: PropertyKey): unknown {
    const value = currentValue(name);
    // Stays until `version` has compared it.
    if (!readValues.has(name)) readValues.set(name, value);
    return value;
  }
  const members = new Proxy({} as Values, {
    get: (_, name) => read(name),
    has: (_, name) => name in state.get(),
    ownKeys: () => Reflect.ownKeys(state.get()),
    getOwnPropertyDescriptor: (_, name) =>
      name in state.get() ? { configurable: true, enumerable: true, value: read(name) } : undefined,
  });
  return {
    members,
    version() {
      const changed = [...readValues].filter(
        ([name, value]) => !Object.is(currentValue(name), value),
      );
      for (const [name] of changed) readValues.set(name, currentValue(name));
      if (changed.length > 0) version++;
      return version;
    },
  };
}

/** The component is rendered again only when a value that it reads has changed. */
export function useSharedState<Values extends object>(state: SharedState<Values>): Values {
  const { members, version } = useMemo(() => readMembers(state), [state]);
  useSyncExternalStore(state.subscribe, version);
  return members;
}
