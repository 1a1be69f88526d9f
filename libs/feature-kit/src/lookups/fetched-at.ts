import { clock } from '@mobile/platform';

const fetchTimes = new WeakMap<object, number>();

/**
 * Notes that a product, or a list of them, was just read from its service. For what is kept longer than the page that
 * asked for it.
 */
export const markFetched = (found: object): void =>
  void fetchTimes.set(found, clock.now().getTime());

/** In milliseconds; 0, which is long ago, if nobody has noted it. */
export const fetchedAt = (found: object): number => fetchTimes.get(found) ?? 0;
