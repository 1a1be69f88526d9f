import { expect, test } from '@sandbox/test';

test.beforeEach(({ page }) => page.goto('/gallery?so=infinite-list'));

test('more rows load while the end of the list is in sight, but after a failure only when the user asks for them', async ({
  page,
}) => {
  await page.getByRole('button', { name: 'A página rola' }).click();
  // The list has 5 rows at first, and loads 20 at a time.
  await expect(page.getByText('25 linhas, pedidas 1 vezes')).toBeVisible();

  await page.getByRole('button', { name: 'Desligar a rede' }).click();
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, 5000);
  await expect(page.getByText('25 linhas, pedidas 2 vezes')).toBeVisible();
  await page.getByRole('button', { name: 'Ligar a rede' }).click();
  await expect(page.getByText('25 linhas, pedidas 2 vezes')).toBeVisible();

  // Leaving the end and coming back to it asks again.
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, -5000);
  await expect(page.getByText('Linha 1', { exact: true })).toBeInViewport();
  await page.mouse.wheel(0, 5000);
  await expect(page.getByText('45 linhas, pedidas 3 vezes')).toBeVisible();

  // The end of a list that doesn't fill the screen stays in sight: there the user taps.
  await page.getByRole('button', { name: 'Desligar a rede' }).click();
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, 5000);
  const again = page.getByRole('button', { name: 'Tentar novamente' });
  await expect(again).toBeVisible();
  await page.getByRole('button', { name: 'Ligar a rede' }).click();
  await again.click();
  await expect(page.getByText('65 linhas, pedidas 5 vezes')).toBeVisible();
  await expect(again).toBeHidden();

  // A list without rows has an end, too, and loads its first rows.
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.getByRole('button', { name: 'A lista está vazia' }).click();
  await expect(page.getByText('Linha 1', { exact: true })).toBeVisible();
});

test('a list that scrolls by itself opens where it was left', async ({ page }) => {
  await page.getByRole('button', { name: 'A lista rola' }).click();
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, 2000);
  await expect(page.getByText('Linha 52', { exact: true })).toBeInViewport();
  // Of its 100 rows only those in sight are drawn.
  expect(await page.getByText(/^Linha/).count()).toBeLessThan(50);
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('CapacitorStorage.gallery-offset')))
    .toBe('2000');

  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.getByRole('button', { name: 'A lista rola' }).click();
  await expect(page.getByText('Linha 52', { exact: true })).toBeInViewport();
});
