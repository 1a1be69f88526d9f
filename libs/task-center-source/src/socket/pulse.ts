import { clock } from '@mobile/platform';

/** Milliseconds. The service's heartbeat comes every 25 seconds. */
const BEATS_WITHIN = 30_000;
/** The line is given up when nothing comes for so long, unless the phone slept: then nobody noticed. */
const SLEPT = 45_000;
/** What had still reached a phone that slept is read all at once when it wakes. */
const FIRST_MOMENTS = 5000;

export interface Pulse {
  /** When it connected, in milliseconds. */
  since: number;
  /** Something was heard on the line. */
  beat(): void;
  /** Whether it still tells of changes, as far as anybody can know. */
  isFelt(): boolean;
}

/** Of a line that has just connected. One that died in a pocket counts as connected for a while longer. */
export function takePulse(): Pulse {
  const now = () => clock.now().getTime();
  let heard = now();
  let woken = Number.NEGATIVE_INFINITY;
  return {
    since: heard,
    beat() {
      if (Math.abs(now() - heard) > SLEPT) woken = now();
      heard = now();
    },
    isFelt: () =>
      Math.abs(now() - heard) <= BEATS_WITHIN && Math.abs(heard - woken) > FIRST_MOMENTS,
  };
}
