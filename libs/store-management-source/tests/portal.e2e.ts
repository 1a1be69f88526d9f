import { expect, test } from '@sandbox/test';

test.use({ person: 'office' });

test('the portal opens outside of the app, and only once the user agrees', async ({
  page,
  open,
}) => {
  await open('/menu/store-management');
  await page.getByRole('button', { name: 'Portal de atendimento ao cliente' }).click();
  await page.getByRole('button', { name: 'Acesse o portal' }).click();
  const [portal] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: 'Sim, confirmar' }).click(),
  ]);
  await expect(portal.getByText('Atendimento ao cliente')).toBeVisible();
  expect(new URL(portal.url()).search).toBe('');
  await expect(page.getByRole('dialog')).toBeHidden();
});
