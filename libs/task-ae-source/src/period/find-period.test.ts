import { expect, test, vi } from 'vitest';
import { findManagement } from './find-management';
import { findPeriod } from './find-period';

const said = vi.hoisted(() => vi.fn());
vi.mock('@mobile/feature-kit', async (original) => ({
  ...(await original<object>()),
  notify: said,
}));
vi.mock('./find-management');

type Answer = Awaited<ReturnType<typeof findManagement>>;
const answer = (status: number, ...hashes: string[]) =>
  ({ status, data: { result: hashes.map((hash) => ({ hash })) } }) as Answer;

test.each([200, 500])(
  'the late answer %d about days no longer asked for changes nothing',
  async (status) => {
    let answerLate = (_: Answer) => {};
    vi.mocked(findManagement)
      .mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
      .mockResolvedValueOnce(answer(200, 'new'));
    const former = findPeriod('B031', ['2026-01-01', '2026-01-31']);
    const newer = findPeriod('B031', ['2026-02-01', '2026-02-28']);
    expect(await newer).toMatchObject([{ hash: 'new' }]);
    answerLate(answer(status, 'old'));
    expect(await former).toBeUndefined();
    expect(said).not.toHaveBeenCalled();
  },
);
