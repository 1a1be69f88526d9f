import { expect, test } from '@sandbox/test';
import { openManagement } from './open-management';
import { press } from './screens';

test.use({ scale: 'busy' });

/** So many times slower than this machine is the phone that users are content with. */
const SLOWER = 4;

test('a phone reports thousands of tasks in seconds, and says meanwhile what it does', async ({
  page,
  context,
}) => {
  await openManagement(page);
  const count = (await page.getByText(/ por resolver$/).textContent()) ?? '';
  expect(Number.parseInt(count, 10)).toBeGreaterThan(2000);

  // Work is counted, not time: this machine has other tests to run.
  const browser = await context.newCDPSession(page);
  await browser.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => {
    const { metrics } = await browser.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN;
  };
  const before = await worked();
  const download = page.waitForEvent('download');
  await press(page, 'Relatório');
  await expect(page.getByText('Gerando...')).toBeVisible();
  await download;
  expect(SLOWER * ((await worked()) - before)).toBeLessThan(10);
});
