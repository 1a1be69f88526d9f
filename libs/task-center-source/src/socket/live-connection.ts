import { clock } from '@mobile/platform';

/** Over a connection that is alive, the service's heartbeat comes every 25 seconds. */
const HEARTBEAT_TIMEOUT_MS = 30_000;
/** After such a silence the socket closes the connection. If it has not, the phone was asleep. */
const SLEPT_AFTER_MS = 45_000;
/** Just after waking a message proves nothing: the phone reads what had reached it before it slept. */
const BACKLOG_MS = 5000;

/** The connection over which the task service tells of every change, as long as it is open. */
export interface LiveConnection {
  /** In milliseconds. */
  connectedAt: number;
  /** Called when something has come over it. */
  markAlive(): void;
  /** Whether changes still come over it, as far as anybody can know. */
  isAlive(): boolean;
}

/**
 * Watches a connection that has just opened. The socket notices only after a while that it died in a pocket; `isAlive`
 * does at once.
 */
export function watchConnection(): LiveConnection {
  const now = () => clock.now().getTime();
  let lastMessageAt = now();
  let wokenAt = Number.NEGATIVE_INFINITY;
  return {
    connectedAt: lastMessageAt,
    markAlive() {
      if (clock.elapsedSince(lastMessageAt) > SLEPT_AFTER_MS) wokenAt = now();
      lastMessageAt = now();
    },
    isAlive: () =>
      clock.elapsedSince(lastMessageAt) <= HEARTBEAT_TIMEOUT_MS &&
      // `abs`: the phone's clock may have been set back since it woke.
      Math.abs(lastMessageAt - wokenAt) > BACKLOG_MS,
  };
}
