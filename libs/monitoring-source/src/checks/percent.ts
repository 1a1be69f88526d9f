/** Where nothing was to be done, all of it is. */
export const percent = (partial = 0, total = 0): number => (total ? (partial * 100) / total : 100);
