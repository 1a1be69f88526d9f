/** Raised in place of an answer that nobody waits for any more. */
export class GivenUp extends Error {}

interface Call {
  begunAt: number;
  end: AbortController;
}

const underWay = new Set<Call>();

/** By then whoever asked has been told, and may ask again. */
const LONG = 60_000;

/**
 * For lists that are waited for as long as they take. One that hangs holds a connection, of which there are six to a
 * service: the next calls would wait behind it until the app ends.
 */
export async function withoutEnd<Answer>(call: (end: AbortSignal) => Promise<Answer>) {
  giveUpHanging();
  const own: Call = { begunAt: Date.now(), end: new AbortController() };
  underWay.add(own);
  try {
    return await call(own.end.signal);
  } catch (error) {
    throw own.end.signal.aborted ? new GivenUp('Something else is asked for') : error;
  } finally {
    underWay.delete(own);
  }
}

/** Makes room for a call that matters now. */
export function giveUpHanging(): void {
  for (const { begunAt, end } of underWay) if (Date.now() - begunAt >= LONG) end.abort();
}
