import { clock } from '@mobile/platform';

const readings = new WeakMap<object, number>();

/** Notes when a product or a list was read. Needed for what is kept longer than the page that asked for it. */
export const noteReading = (found: object): void => void readings.set(found, clock.now().getTime());

/** When it was read, in milliseconds. 0, which is long ago, where nobody has noted it. */
export const readAt = (found: object): number => readings.get(found) ?? 0;
