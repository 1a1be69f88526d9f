export enum EConnType {
  GOOD = 0,
  WEEK = 1,
  POOR = 2,
}

const MAX_RTT = 4;
const WEEK_RTT_RATE = 1600;
const POOR_RTT_RATE = 3000;
const SLOW_NETWORKS = ['slow-2g', '2g'];

/** The latest round-trip times in milliseconds, oldest first. */
export const addSample = (samples: number[], rtt: number): number[] =>
  [...samples, rtt].slice(-MAX_RTT);

/** @param effectiveType the browser's own estimate, where it gives one */
export function rateConnection(samples: number[], effectiveType = ''): EConnType {
  const mean = samples.reduce((sum, rtt) => sum + rtt, 0) / samples.length;
  if (SLOW_NETWORKS.includes(effectiveType)) return EConnType.WEEK;
  if (mean > POOR_RTT_RATE) return EConnType.POOR;
  return mean > WEEK_RTT_RATE ? EConnType.WEEK : EConnType.GOOD;
}
