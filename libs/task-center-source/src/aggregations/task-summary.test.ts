import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import { taskSummary } from './task-summary';

afterEach(() => clock.set());

// The store's day counts, and not that of UTC, which begins at nine in the evening.
test.each([
  ['2026-03-02T00:00:00-03:00', '2026-03-02'],
  ['2026-03-02T20:59:59-03:00', '2026-03-02'],
  ['2026-03-02T21:00:00-03:00', '2026-03-02'],
  ['2026-03-02T23:59:59-03:00', '2026-03-02'],
  ['2026-02-28T23:59:59-03:00', '2026-02-28'],
])('at %s the store counts the tasks of %s', (now, day) => {
  clock.set(new Date(now));
  const [first] = taskSummary('B031', { $in: ['rg'] });
  const start = new Date(`${day}T00:00:00-03:00`);
  expect(first).toEqual({
    $match: {
      type: { $in: ['rg'] },
      created_at: {
        $gte: start.toISOString(),
        $lt: new Date(start.getTime() + 24 * 3_600_000).toISOString(),
      },
      store: 'B031',
      category: { $in: ['task', 'audit'] },
    },
  });
});
