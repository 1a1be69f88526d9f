import { expect, type Page } from '@sandbox/test';

/** From the home to what the store was to adjust in the last days. */
export async function openManagement(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gestão' }).click();
  await page.getByRole('button', { name: 'Ajuste de Estoque' }).click();
  await expect(page.getByText(/ por resolver$/)).toBeVisible();
}
