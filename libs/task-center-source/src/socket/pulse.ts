import { clock } from '@mobile/platform';

/** Milliseconds within which a living line gives a sign: the service's heartbeat comes every 25 seconds. */
const HEARTBEAT_TIMEOUT_MS = 30_000;
/** Milliseconds. After such a silence the socket gives the line up. If it has not, the phone was asleep. */
const SLEPT_AFTER_MS = 45_000;
/**
 * Milliseconds after waking in which a sign proves nothing: the phone then reads what had reached it before it slept.
 */
const BACKLOG_MS = 5000;

export interface Pulse {
  /** When the line connected, in milliseconds. */
  since: number;
  /** Something was heard on the line. */
  beat(): void;
  /** Whether the line still tells of changes, as far as anybody can know. */
  isFelt(): boolean;
}

/**
 * Begins to watch a line that has just connected. The socket takes a line that died in a pocket for connected a while
 * longer; the pulse doesn't.
 */
export function takePulse(): Pulse {
  const now = () => clock.now().getTime();
  let heard = now();
  let woken = Number.NEGATIVE_INFINITY;
  return {
    since: heard,
    beat() {
      if (Math.abs(now() - heard) > SLEPT_AFTER_MS) woken = now();
      heard = now();
    },
    isFelt: () =>
      Math.abs(now() - heard) <= HEARTBEAT_TIMEOUT_MS && Math.abs(heard - woken) > BACKLOG_MS,
  };
}
