import type { Count } from './last-counts';

/**
 * The count that is sent. If only one place was counted, the other keeps its last count. If none was, no count is sent.
 */
export const countToSend = ({ hall, deposit }: Partial<Count>, last: Count): Partial<Count> =>
  hall === undefined && deposit === undefined
    ? {}
    : { hall: hall ?? last.hall, deposit: deposit ?? last.deposit };
