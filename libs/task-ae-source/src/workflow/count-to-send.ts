import type { Count } from './last-counts';

/** Whoever counts one place only has found nothing in the other; whoever counts none leaves the last count as it is. */
export const countToSend = ({ hall, deposit }: Partial<Count>): Partial<Count> =>
  hall === undefined && deposit === undefined ? {} : { hall: hall ?? 0, deposit: deposit ?? 0 };
