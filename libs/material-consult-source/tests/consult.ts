import { expect, type Page } from '@sandbox/test';

/** From the consult's home to the product, by its typed code. */
export async function consult(page: Page, card: string, product: { sku: number; name: string }) {
  await page.getByRole('button', { name: card }).click();
  await page.getByPlaceholder('Digite o código SKU').fill(String(product.sku));
  await page.getByRole('button', { name: 'Buscar' }).click();
  await expect(page.getByText(product.name)).toBeVisible();
}
