/** Thrown in place of an answer that nobody waits for any more. */
export class AbortedError extends Error {}

interface Call {
  startedAt: number;
  controller: AbortController;
}

/** Calls to any service, the oldest first. */
const runningCalls = new Set<Call>();

/** By then the user was told that nothing came. */
const HANGING_AFTER_MS = 60_000;

/** A browser makes so many calls to one service at once. Here, all services share them. */
const MAX_CONNECTIONS = 6;

/**
 * Makes a call that may take as long as it likes, until others need its connection. Calls that hang would block the
 * next ones until the app ends, so the oldest are aborted once no connection is free.
 */
export async function abortIfLineIsNeeded<Answer>(call: (signal: AbortSignal) => Promise<Answer>) {
  abortHangingCalls(MAX_CONNECTIONS - 1);
  const thisCall: Call = { startedAt: Date.now(), controller: new AbortController() };
  runningCalls.add(thisCall);
  try {
    return await call(thisCall.controller.signal);
  } catch (error) {
    throw thisCall.controller.signal.aborted
      ? new AbortedError('Something else is asked for')
      : error;
  } finally {
    runningCalls.delete(thisCall);
  }
}

/** Makes room for a call that matters now: aborts the oldest hanging calls until so many are `left`. */
export function abortHangingCalls(left = 0): void {
  for (const call of runningCalls) {
    if (runningCalls.size <= left || Date.now() - call.startedAt < HANGING_AFTER_MS) return;
    runningCalls.delete(call);
    call.controller.abort();
  }
}
