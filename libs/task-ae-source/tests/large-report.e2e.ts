import { expect, test } from '@sandbox/test';
import { countListed, openManagement } from './open-management';
import { press } from './screens';

test.use({ scale: 'busy' });

test('thousands of tasks are reported, and the screen says meanwhile what it does', async ({
  page,
  sandbox,
}) => {
  const listed = countListed(sandbox);
  await openManagement(page);
  expect(listed()).toBeGreaterThan(2000);
  const download = page.waitForEvent('download');
  await press(page, 'Relatório');
  await expect(page.getByText('Gerando...')).toBeVisible();
  await download;
});
