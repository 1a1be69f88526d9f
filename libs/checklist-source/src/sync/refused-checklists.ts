import { clock } from '@mobile/platform';

const LONGEST_PAUSE = 10 * 60_000;

const pauses = new Map<string, { since: number; until: number }>();
const now = () => clock.now().getTime();

/**
 * Checklists with answers to send that the service says it doesn't have, or doesn't take any more. It may be wrong about
 * that, so they are tried again for as long as the app runs; the longer it has said so, the more seldom.
 */
export const refusedChecklists = {
  has: (id: string): boolean => pauses.has(id),

  isDue: (id: string): boolean => now() >= (pauses.get(id)?.until ?? 0),

  add(id: string): void {
    const since = pauses.get(id)?.since ?? now();
    pauses.set(id, { since, until: now() + Math.min(now() - since, LONGEST_PAUSE) });
  },

  delete: (id: string): void => void pauses.delete(id),
};
