import type { FollowUp } from './completion';

/** The product goes back to its shelf, where the answer asked for that. Until it is raised, the alert stays open. */
export const restock = (origin: string): FollowUp => ({
  kind: 'rg',
  origin,
  when: ({ create_rg_task }) => create_rg_task,
  on409: 'warn',
  onFail: 'stop',
});
