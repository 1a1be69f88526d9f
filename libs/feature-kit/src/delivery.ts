/** Nobody has answered a call that writes: the service may have what it was sent, or not. */
export class Unanswered extends Error {}

/** What was sent and may have arrived, each with the note that was taken before. */
export interface Doubts {
  get(key: string): { note: unknown } | undefined;
  set(key: string, doubt: { note: unknown }): unknown;
  delete(key: string): unknown;
}

interface Delivery<Sent, Note> {
  /** Tells what is sent from everything else that the same screen sends. */
  key: string;
  /** What `find` needs to know of how things stood before the first try. */
  note?(): Note | Promise<Note>;
  /** Raises `Unanswered` when it isn't known what became of it. */
  send(): Promise<Sent>;
  /** Looks where it would be if it had arrived; raises when nobody can tell. */
  find(note: Note): Promise<Sent | undefined>;
}

/**
 * Sends what must not arrive twice. After a call without an answer it is looked for, and once more before the next
 * try, which waits until somebody can tell.
 * @param doubts kept on the device, they outlive an app that ends before the answer
 */
export function deliverOnce(doubts: Doubts = new Map()) {
  return async <Sent, Note = undefined>({ key, note, send, find }: Delivery<Sent, Note>) => {
    const doubt = doubts.get(key) as { note: Note } | undefined;
    const now = doubt ?? { note: (await note?.()) as Note };
    const look = () =>
      find(now.note).catch((error: Error) => {
        throw new Unanswered(error.message);
      });

    let sent = doubt && (await look());
    if (!doubt) await doubts.set(key, now);
    try {
      sent ??= await send();
    } catch (error) {
      if (!(error instanceof Unanswered)) {
        // A refusal tells nothing of an earlier try.
        if (!doubt) await doubts.delete(key);
        throw error;
      }
      sent = await look();
      if (sent === undefined) throw error;
    }
    await doubts.delete(key);
    return sent;
  };
}
