import { wholeDays } from './whole-days';

/** The period that the management view starts with: the last days up to tonight. */
export const DEFAULT_INTERVAL = wholeDays();
