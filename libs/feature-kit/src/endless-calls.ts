/** Raised in place of an answer that nobody waits for any more. */
export class GivenUp extends Error {}

interface Call {
  begunAt: number;
  end: AbortController;
}

/** The oldest first. */
const underWay = new Set<Call>();

/** By then whoever asked has been told, and may ask again. */
const LONG = 60_000;

/** Browsers have as many to a service; all other calls wait for one that is free. */
const CONNECTIONS = 6;

/**
 * For questions that are waited for as long as they take. Those that hang would keep the next ones waiting until the app
 * ends: they go as soon as they leave no connection free.
 */
export async function withoutEnd<Answer>(call: (end: AbortSignal) => Promise<Answer>) {
  giveUpHanging(CONNECTIONS - 1);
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

/** Makes room for a call that matters now: of those that hang, no more than so many stay. */
export function giveUpHanging(left = 0): void {
  for (const call of underWay) {
    if (underWay.size <= left || Date.now() - call.begunAt < LONG) return;
    underWay.delete(call);
    call.end.abort();
  }
}
