import { clock } from '@mobile/platform';

const readings = new WeakMap<object, number>();

/**
 * Notes that a product, or a list of them, was read from its service just now. Needed for what is kept longer than the
 * page that asked for it.
 */
export const noteReading = (found: object): void => void readings.set(found, clock.now().getTime());

/** When it was read, in milliseconds. 0, which is long ago, where nobody has noted it. */
export const readAt = (found: object): number => readings.get(found) ?? 0;
