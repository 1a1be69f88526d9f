/** 100 if there was nothing to do. */
export const percent = (partial = 0, total = 0): number => (total ? (partial * 100) / total : 100);
