/** Rounded down, so that 100% means done; what floating point took away is given back first. */
export const wholePercent = (progress: number) => `${Math.floor((progress || 0) + 1e-9)}%`;
