import type { FollowUp } from './completion';

/** Has the shelf refilled if the answer asks for that. */
export const restockTaskFrom = (origin: string): FollowUp => ({
  kind: 'rg',
  origin,
  when: ({ create_rg_task }) => create_rg_task,
  ifAlreadyOpen: 'warn',
  onFail: 'keep task open',
});
