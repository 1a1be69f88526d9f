type Listener = (decidedIds: ReadonlySet<string>) => void;

const listeners = new Set<Listener>();

/** Calls back after decisions of any kind, with `genMD5` of each approval. They have left the list by then. */
export function subscribeToDecisions(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function emitDecided(decidedIds: ReadonlySet<string>): void {
  for (const listener of [...listeners]) listener(decidedIds);
}
