import { expect, test } from '@sandbox/test';

test.use({ scale: 'busy' });

test('a search finds all of two thousand tickets, and draws the few in sight', async ({
  page,
  open,
}) => {
  const rows = page.getByRole('listitem');
  await open('/solutions-center');
  await expect(page.getByRole('tab', { name: 'Fechado' })).toContainText('500');
  await page.getByPlaceholder('Buscar pelo n° de solicitação').fill('freezer');
  await expect(rows.first()).toHaveAttribute('aria-setsize', '222');
  expect(await rows.count()).toBeLessThan(30);
});
