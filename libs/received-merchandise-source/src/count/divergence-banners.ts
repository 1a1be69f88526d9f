import type { CountedItem } from './counted-item';

/**
 * The notices at the top of the status list: "error" for lines that nobody counted, "warning" for counts that are too
 * low or too high. They differ only in colour. Where some counts are too low and others too high, only the warning
 * shows.
 */
export function divergenceBanners(
  counted: Pick<CountedItem, 'countIsLower' | 'countIsHigher'>[],
  uncounted: number,
): ('error' | 'warning')[] {
  const hasLower = counted.some(({ countIsLower }) => countIsLower);
  const hasHigher = counted.some(({ countIsHigher }) => countIsHigher);
  return [
    ...(uncounted > 0 && !(hasLower && hasHigher) ? (['error'] as const) : []),
    ...(hasLower || hasHigher ? (['warning'] as const) : []),
  ];
}
