import { expect, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { findTasksOfPeriod } from './find-tasks-of-period';
import { queryAdjustments } from './query-adjustments';

const said = vi.hoisted(() => vi.fn());
vi.mock('@mobile/feature-kit', async (original) => ({
  ...(await original<object>()),
  notify: said,
}));
vi.mock('./query-adjustments');

type Answer = Awaited<ReturnType<typeof queryAdjustments>>;
const DAYS = ['2026-01-01', '2026-01-31'];

/** For days that the user has chosen. */
const requested = { isLatest: true, isBackground: false };
/** The user has chosen other days before the answer came. */
const late = { ...requested, isLatest: false };

test.each(
  Object.entries({
    'a failure is told': { ...requested, status: 500, notices: 1 },
    'a failed refresh is not told': {
      ...requested,
      isBackground: true,
      status: 500,
      notices: 0,
    },
    'a late failure about other days says nothing': { ...late, status: 500, notices: 0 },
    'a late answer about other days changes nothing': { ...late, status: 200, notices: 0 },
    'the adjustments of the days are found': {
      ...requested,
      status: 200,
      found: [{ hash: 'a' }],
      notices: 0,
    },
  }),
)('%s', async (_, { status, isLatest, isBackground, notices, ...expected }) => {
  said.mockClear();
  vi.mocked(queryAdjustments).mockResolvedValue({
    status,
    data: { result: [{ hash: 'a' }] },
  } as Answer);
  const look = { readFrom: withPermit, isLatest: () => isLatest, isBackground };
  const adjustments = await findTasksOfPeriod(look, 'B031', DAYS);
  expect(adjustments).toEqual('found' in expected ? expected.found : undefined);
  expect(said).toHaveBeenCalledTimes(notices);
});
