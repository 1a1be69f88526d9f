type Listener = (gone: ReadonlySet<string>) => void;

const listeners = new Set<Listener>();

/** Calls back with the identities of what was decided, of whichever kind. By then the device no longer lists it. */
export function onDecided(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function tellDecided(gone: ReadonlySet<string>): void {
  for (const listener of [...listeners]) listener(gone);
}
