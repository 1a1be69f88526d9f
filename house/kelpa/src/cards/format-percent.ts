/** Rounded down, so that 100% means done. The tiny addition is for figures such as 57.99999999999999, which are 58. */
export const formatPercent = (progress: number) => `${Math.floor((progress || 0) + 1e-9)}%`;
