import { useMemo, useSyncExternalStore } from 'react';
import type { State } from './create-state';

/**
 * Its values by name, each as it is when it is read. The version goes up only when one of those that were read has
 * changed.
 */
export function readMembers<Values extends object>(state: State<Values>) {
  type Name = keyof Values;
  const seen = new Map<Name, unknown>();
  let version = 0;
  const members = {} as Values;
  for (const name of Object.keys(state.get()) as Name[]) {
    Object.defineProperty(members, name, {
      enumerable: true,
      get() {
        const value = state.get()[name];
        if (!seen.has(name)) seen.set(name, value);
        return value;
      },
    });
  }
  return {
    members,
    version() {
      const values = state.get();
      const changed = [...seen].filter(([name, value]) => !Object.is(values[name], value));
      for (const [name] of changed) seen.set(name, values[name]);
      if (changed.length > 0) version++;
      return version;
    },
  };
}

/** What a state holds. The component is drawn anew for those of its members alone that it reads. */
export function useMembers<Values extends object>(state: State<Values>): Values {
  const { members, version } = useMemo(() => readMembers(state), [state]);
  useSyncExternalStore(state.subscribe, version);
  return members;
}
