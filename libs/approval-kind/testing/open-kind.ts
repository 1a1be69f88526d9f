import { expect, type Page } from '@sandbox/test';

/** Opens the list of a kind from the home, through the center. */
export async function openKind(page: Page, title: string): Promise<void> {
  await page.goto('/');
  await page.getByRole('button', { name: 'Central de Aprovações' }).click();
  await page.getByRole('button', { name: title }).click();
  await expect(page.getByRole('button', { name: 'Selecionar itens' })).toBeVisible();
}

/** The card that shows this text. */
export const cardWith = (page: Page, text: string) =>
  page.getByRole('article').filter({ hasText: text });

/** Its `aria-setsize` says how many cards the list has; only those in sight are drawn. */
export const firstListItem = (page: Page) => page.getByRole('listitem').first();

export async function approveAll(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Selecionar itens' }).click();
  await page.getByRole('button', { name: 'Selecionar tudo' }).click();
  // Some kinds have a second, larger button that does the same.
  await page.getByRole('contentinfo').getByRole('button', { name: 'Aprovar' }).last().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
}
