import type { CountedItem } from './counted-item';

/** Which notices head the status list: of lines that nobody counted, and of counts that are off. */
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
