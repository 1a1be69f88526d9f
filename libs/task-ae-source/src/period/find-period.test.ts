import { expect, test, vi } from 'vitest';
import { to } from '../../../platform/testing/to';
import { findManagement } from './find-management';
import { findPeriod } from './find-period';

const said = vi.hoisted(() => vi.fn());
vi.mock('@mobile/feature-kit', async (original) => ({
  ...(await original<object>()),
  notify: said,
}));
vi.mock('./find-management');

type Answer = Awaited<ReturnType<typeof findManagement>>;
const DAYS = ['2026-01-01', '2026-01-31'];

test.each([
  ['a failure is told', 500, true, false, undefined, 1],
  ['nobody hears of one that they did not ask for', 500, true, true, undefined, 0],
  ['a late failure about other days says nothing', 500, false, false, undefined, 0],
  ['a late answer about other days changes nothing', 200, false, false, undefined, 0],
  ['the adjustments of the days', 200, true, false, [{ hash: 'a' }], 0],
])('%s', async (_, status, isNewest, isRenewal, found, notices) => {
  said.mockClear();
  vi.mocked(findManagement).mockResolvedValue({
    status,
    data: { result: [{ hash: 'a' }] },
  } as Answer);
  const look = { from: to, isNewest: () => isNewest, isRenewal };
  const adjustments = await findPeriod(look, 'B031', DAYS);
  if (found) expect(adjustments).toMatchObject(found);
  else expect(adjustments).toBeUndefined();
  expect(said).toHaveBeenCalledTimes(notices);
});
