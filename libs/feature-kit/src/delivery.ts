/** Nobody has answered a call that writes: the service may have what it was sent, or not. */
export class Unanswered extends Error {}

interface Delivery<Sent> {
  /** Tells what is sent from everything else that the same screen sends. */
  key: string;
  /** Raises `Unanswered` when it isn't known what became of it. */
  send(): Promise<Sent>;
  /** Looks where it would be if it had arrived. Nothing also when nobody can tell. */
  find(): Promise<Sent | undefined>;
}

/**
 * Sends what must not arrive twice. After a call without an answer it is looked for, and once more before the next
 * try.
 */
export function deliverOnce() {
  const unsure = new Set<string>();
  return async <Sent>({ key, send, find }: Delivery<Sent>): Promise<Sent> => {
    const look = () => find().catch(() => undefined);
    const arrived = unsure.has(key) ? await look() : undefined;
    try {
      const sent = arrived ?? (await send());
      unsure.delete(key);
      return sent;
    } catch (error) {
      if (!(error instanceof Unanswered)) throw error;
      const found = await look();
      if (found === undefined) {
        unsure.add(key);
        throw error;
      }
      unsure.delete(key);
      return found;
    }
  };
}
