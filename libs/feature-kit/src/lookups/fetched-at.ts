import { clock } from '@mobile/platform';

const fetchTimes = new WeakMap<object, number>();

/**
 * Notes that a product, or a list of them, was read from its service just now. Needed for what is kept longer than the
 * page that asked for it.
 */
export const markFetched = (found: object): void =>
  void fetchTimes.set(found, clock.now().getTime());

/** When the product or the list was read, in milliseconds. If nobody has noted that, it is 0, which is long ago. */
export const fetchedAt = (found: object): number => fetchTimes.get(found) ?? 0;
