import type { Count } from './last-counts';

/** The product is in the stockroom and none of it on the sales floor: the shelf is to be refilled. */
export const isOnlyInDeposit = ({ hall, deposit }: Partial<Count>): boolean =>
  (deposit ?? 0) > 0 && !hall;
