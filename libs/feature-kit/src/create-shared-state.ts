export interface SharedState<Values> {
  get(): Values;
  set(changes: Partial<Values>): void;
  subscribe(listener: () => void): () => void;
}

/**
 * State that lives outside of the screens, which read it by `useSharedState`. A change to the same values calls no
 * listener.
 */
export function createSharedState<Values extends object>(initial: Values): SharedState<Values> {
  let values = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => values,
    set(changes) {
      const next = { ...values, ...changes };
      const names = Object.keys(changes) as (keyof Values)[];
      if (names.every((name) => Object.is(next[name], values[name]))) return;
      values = next;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
