import { salesKey } from './sales-storage';

const counter = salesKey<unknown>('contador', []);
const asCount = (stored: unknown) => (typeof stored === 'number' ? stored : 0);

/**
 * Counts how many screens the user has gone forward in a sales module. Only apps that build on these modules read it.
 */
export const addStack = () => counter.change((steps) => asCount(steps) + 1);
export const removeStack = () => counter.change((steps) => Math.max(0, asCount(steps) - 1));
export const resetStack = () => counter.change(() => 0);
export const amountStack = () => counter.read();
