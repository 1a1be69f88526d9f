import { clock } from '@mobile/platform';

const MAX_DELAY_MS = 10 * 60_000;

const refusals = new Map<string, { firstRefusal: number; retryAt: number }>();
const now = () => clock.now().getTime();

/**
 * When to send a checklist's answers again after the service has refused them, because it doesn't know the checklist or
 * no longer takes any. That may be a mistake, so the tries never end. Each delay is as long as the time since the first
 * refusal: none at first, ten minutes at most.
 */
export const refusedChecklists = {
  has: (id: string): boolean => refusals.has(id),

  isRetryDue: (id: string): boolean => now() >= (refusals.get(id)?.retryAt ?? 0),

  add(id: string): void {
    const time = now();
    const firstRefusal = refusals.get(id)?.firstRefusal ?? time;
    const delayMs = Math.min(time - firstRefusal, MAX_DELAY_MS);
    refusals.set(id, { firstRefusal, retryAt: time + delayMs });
  },

  delete: (id: string): void => void refusals.delete(id),
};
