import type { Count } from './last-counts';

/** Whoever counts one place only leaves the other as it was counted last; whoever counts none leaves both. */
export const countToSend = ({ hall, deposit }: Partial<Count>, last: Count): Partial<Count> =>
  hall === undefined && deposit === undefined
    ? {}
    : { hall: hall ?? last.hall, deposit: deposit ?? last.deposit };
