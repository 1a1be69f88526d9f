import { clock } from '@mobile/platform';

const MAX_DELAY_MS = 10 * 60_000;

interface Refusal {
  firstRefusal: number;
  retryAt: number;
  /** The service doesn't have the checklist. */
  isUnknown: boolean;
}

const refusals = new Map<string, Refusal>();
const now = () => clock.now().getTime();

/**
 * When to send a checklist's answers again after the service has refused them, because it doesn't know the checklist or
 * no longer takes any. That may be a mistake, so the tries never end. Each delay is as long as the time since the first
 * refusal: none at first, ten minutes at most.
 */
export const refusedChecklists = {
  has: (id: string): boolean => refusals.has(id),

  isUnknown: (id: string): boolean => refusals.get(id)?.isUnknown === true,

  isRetryDue: (id: string): boolean => now() >= (refusals.get(id)?.retryAt ?? 0),

  add(id: string, { isUnknown }: Pick<Refusal, 'isUnknown'>): void {
    const time = now();
    const firstRefusal = refusals.get(id)?.firstRefusal ?? time;
    const delayMs = Math.min(time - firstRefusal, MAX_DELAY_MS);
    refusals.set(id, { firstRefusal, retryAt: time + delayMs, isUnknown });
  },

  delete: (id: string): void => void refusals.delete(id),
};
