import { growingPauses } from './growing-pauses';

/** Checklists with answers to send that the service says it doesn't have, or doesn't take any more. */
export const refusedChecklists = growingPauses();
