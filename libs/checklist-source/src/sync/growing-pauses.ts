import { clock } from '@mobile/platform';

const LONGEST_PAUSE = 10 * 60_000;

const now = () => clock.now().getTime();

/**
 * Says when to try again what a service has refused. A refusal may be a mistake, so the tries never end. Each pause is
 * as long as the refusals have lasted by then, up to ten minutes.
 */
export function growingPauses() {
  const pauses = new Map<string, { since: number; until: number }>();
  return {
    has: (id: string): boolean => pauses.has(id),

    isDue: (id: string): boolean => now() >= (pauses.get(id)?.until ?? 0),

    add(id: string): void {
      const time = now();
      const since = pauses.get(id)?.since ?? time;
      pauses.set(id, { since, until: time + Math.min(time - since, LONGEST_PAUSE) });
    },

    delete: (id: string): void => void pauses.delete(id),
  };
}
