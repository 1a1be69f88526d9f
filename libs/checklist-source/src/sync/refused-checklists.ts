import { clock } from '@mobile/platform';

const MAX_DELAY_MS = 10 * 60_000;

const pauses = new Map<string, { firstRefusal: number; until: number }>();
const now = () => clock.now().getTime();

/**
 * Says when to send a checklist's answers again after the service has refused them, because it doesn't know the
 * checklist or no longer takes any. That may be a mistake, so the tries never end. Each pause is as long as the time
 * since the first refusal: none at first, ten minutes at most.
 */
export const refusedChecklists = {
  has: (id: string): boolean => pauses.has(id),

  isDue: (id: string): boolean => now() >= (pauses.get(id)?.until ?? 0),

  add(id: string): void {
    const time = now();
    const firstRefusal = pauses.get(id)?.firstRefusal ?? time;
    const pause = Math.min(time - firstRefusal, MAX_DELAY_MS);
    pauses.set(id, { firstRefusal, until: time + pause });
  },

  delete: (id: string): void => void pauses.delete(id),
};
