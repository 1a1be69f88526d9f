import { clock } from '@mobile/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { createMovement } from './create-movement';

afterEach(() => {
  vi.unstubAllEnvs();
  clock.set();
});

test.each(['America/Sao_Paulo', 'UTC'])(
  'a movement that was begun at night has the date of the store, on a phone set to %s',
  async (zone) => {
    vi.stubEnv('TZ', zone);
    clock.set(new Date('2026-03-02T04:30:00Z'));
    expect((await createMovement('B031', 'ANA')).created_at).toBe('02/03/2026');
  },
);
