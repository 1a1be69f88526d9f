/** Rounds to two decimals. */
export const round = (percent: number): number => Number(percent.toFixed(2));

/** How far the work has come, from 0 to 100. It is 100 if there is nothing to do. */
export const percentDone = (done: number, pending: number): number =>
  pending === 0 ? 100 : round((done * 100) / (done + pending));
