import type { Page } from '@sandbox/test';

/** Goes from the home to the adjustments of the last days. Gives how many are listed. */
export async function openManagement(page: Page): Promise<number> {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gestão' }).click();
  await page.getByRole('button', { name: 'Ajuste de Estoque' }).click();
  const count = await page.getByText(/ por resolver$/).textContent();
  return Number.parseInt(count ?? '', 10);
}
