/** `WEEK` means weak. */
export enum EConnType {
  GOOD = 0,
  WEEK = 1,
  POOR = 2,
}

/** Ping times that are remembered. */
const MAX_RTT = 4;
/** Milliseconds: above these mean ping times, a connection is weak or poor. */
const WEEK_RTT_RATE = 1600;
const POOR_RTT_RATE = 3000;
const SLOW_NETWORKS = ['slow-2g', '2g'];

/** In milliseconds, the oldest first. */
export const addSample = (samples: number[], rtt: number): number[] =>
  [...samples, rtt].slice(-MAX_RTT);

/**
 * @param samples ping times in milliseconds
 * @param effectiveType the browser's own estimate of the connection, if it gives one; it counts before the ping times
 */
export function rateConnection(samples: number[], effectiveType = ''): EConnType {
  const mean = samples.reduce((sum, rtt) => sum + rtt, 0) / samples.length;
  if (SLOW_NETWORKS.includes(effectiveType)) return EConnType.WEEK;
  if (mean > POOR_RTT_RATE) return EConnType.POOR;
  return mean > WEEK_RTT_RATE ? EConnType.WEEK : EConnType.GOOD;
}
