import type { Count } from './last-counts';

/** Whether all of the product is in the stockroom, so that the shelf has to be refilled. */
export const isOnlyInDeposit = ({ hall, deposit }: Partial<Count>): boolean =>
  (deposit ?? 0) > 0 && !hall;
