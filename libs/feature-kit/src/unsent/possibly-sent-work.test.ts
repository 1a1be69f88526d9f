import { clock, DAY_MS } from '@mobile/platform';
import { expect, onTestFinished, test } from 'vitest';
import { possiblySentWork } from './possibly-sent-work';

test('work that stays on the device for weeks is not sent again as if it had never been sent', async () => {
  const sendings = possiblySentWork('goods-movement', { isLasting: true });
  const work = { storeId: 'B031', id: 7 };
  await sendings.track(
    work,
    async () => 'no answer',
    () => 'unknown',
  );
  clock.set(new Date(Date.now() + 30 * DAY_MS));
  onTestFinished(() => clock.set());
  expect(sendings.has(work)).toBe(true);
  await sendings.remove(work);
  expect(sendings.has(work)).toBe(false);
});
