import { expect, test } from '@sandbox/test';
import { openManagement } from './open-management';
import { press } from './screens';

test.use({ scale: 'busy' });

test('thousands of tasks are reported, and the screen says meanwhile what it does', async ({
  page,
}) => {
  expect(await openManagement(page)).toBeGreaterThan(2000);
  const download = page.waitForEvent('download');
  await press(page, 'Relatório');
  await expect(page.getByText('Gerando...')).toBeVisible();
  await download;
});
