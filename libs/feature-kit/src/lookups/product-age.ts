import { clock } from '@mobile/platform';

const readings = new WeakMap<object, number>();

/** For what outlives the page that asked for it: a product, or a list. */
export const noteReading = (found: object): void => void readings.set(found, clock.now().getTime());

/** In milliseconds, when the service gave it; long ago where nobody knows. */
export const readAt = (found: object): number => readings.get(found) ?? 0;
