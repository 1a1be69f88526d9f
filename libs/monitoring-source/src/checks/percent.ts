/** The share of a part in percent. If there was nothing to do, 100. */
export const percent = (partial = 0, total = 0): number => (total ? (partial * 100) / total : 100);
