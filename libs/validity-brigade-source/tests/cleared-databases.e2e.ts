import { clearDatabases, countStored, expect, test, waitForIdle } from '@sandbox/test';

test.use({ now: '2026-03-11T01:00:00Z', platform: 'android' });

test('collected expiry dates outlive a phone that clears its databases', async ({
  page,
  sandbox,
  open,
}) => {
  const stored = () => countStored(page, 'large-texts', 'texts');
  await open('/tools/validity-brigade');
  await page.getByRole('button', { name: 'Salão', exact: true }).first().click();
  await page.getByRole('button', { name: 'Digite o código manualmente' }).click();
  await page.getByPlaceholder('Digite o código EAN').fill(String(sandbox.product('plain').ean));
  await page.getByRole('button', { name: 'Buscar', exact: true }).first().click();
  await expect(page.getByRole('button', { name: 'Remover' })).toHaveCount(2);
  await expect.poll(stored).toBe(1);
  // The next start of the app doesn't read the collected dates.
  await open('/');
  await waitForIdle(page, sandbox);
  // A minute after its start, the app reads what it has to put back after a loss.
  await page.clock.fastForward(61_000);
  await waitForIdle(page, sandbox);
  await clearDatabases(page);
  // The app has put the collected dates back.
  await expect.poll(stored).toBe(1);
  await open('/tools/validity-brigade/collected-items');
  await expect(page.getByRole('button', { name: 'Remover' })).toHaveCount(2);
});
