import { salesKey } from './sales-storage';

/** Empty, it reads as a list, like all that these modules store: other apps expect that. */
const counter = salesKey<unknown>('contador', []);
const toCount = (stored: unknown) => (typeof stored === 'number' ? stored : 0);

/** Count how many screens the user has gone forward. Only other apps read that. */
export const countStepForward = () => counter.change((steps) => toCount(steps) + 1);
export const countStepBack = () => counter.change((steps) => Math.max(0, toCount(steps) - 1));
export const resetStepCount = () => counter.change(() => 0);
export const readStepCount = () => counter.read();
