import { expect, type Page } from '@sandbox/test';

/** As a manager gets there: from the home, through the center. */
export async function openKind(page: Page, title: string): Promise<void> {
  await page.goto('/');
  await page.getByRole('button', { name: 'Central de Aprovações' }).click();
  await page.getByRole('button', { name: title }).click();
  await expect(page.getByRole('button', { name: 'Selecionar itens' })).toBeVisible();
}

/** The card that shows this text. */
export const cardWith = (page: Page, text: string) =>
  page.getByRole('article').filter({ hasText: text });
