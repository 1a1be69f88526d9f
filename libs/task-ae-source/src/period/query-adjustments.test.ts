import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { withPermit as client } from '../../../platform/testing/with-permit';
import { queryAdjustments } from './query-adjustments';

const query = vi.spyOn(TasksClient, 'findTasksByQuery').mockResolvedValue({ status: 200 } as never);

afterEach(() => clock.set());

const day = (text: string) => new Date(text);

// The two times are the limits of the search. Hours and minutes are set to make whole days; the seconds stay as they
// were given.
test.each([
  ['the last week', {}, '2026-03-03T00:00:20.500', '2026-03-10T23:59:20.500'],
  [
    'the given days',
    { initialDate: day('2026-05-01T15:00:00'), finalDate: day('2026-05-03T08:00:07') },
    '2026-05-01T00:00:00',
    '2026-05-03T23:59:07',
  ],
])('a store’s adjustments of %s are found in whole days', (_, period, from, to) => {
  clock.set(day('2026-03-10T14:30:20.500'));
  queryAdjustments(client, { storeId: 'B031', ...period });
  expect(query).toHaveBeenLastCalledWith(
    expect.objectContaining({
      store: { $in: ['B031'] },
      type: 'ae',
      created_at: { $gte: day(from).toISOString(), $lte: day(to).toISOString() },
    }),
    0,
    10_000,
  );
});
