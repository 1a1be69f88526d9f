/** Rounds to two decimals. */
export const round = (percent: number): number => Number(percent.toFixed(2));

/** From 0 to 100, and 100 if there is nothing to do. */
export const percentDone = (done: number, pending: number): number =>
  pending === 0 ? 100 : round((done * 100) / (done + pending));
