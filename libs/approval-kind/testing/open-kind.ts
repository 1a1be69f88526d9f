import { expect, type Page } from '@sandbox/test';

/** Opens the list of one kind of approvals as a manager does: from the home, through the center. */
export async function openKind(page: Page, title: string): Promise<void> {
  await page.goto('/');
  await page.getByRole('button', { name: 'Central de Aprovações' }).click();
  await page.getByRole('button', { name: title }).click();
  await expect(page.getByRole('button', { name: 'Selecionar itens' })).toBeVisible();
}

/** The card that shows this text. */
export const cardWith = (page: Page, text: string) =>
  page.getByRole('article').filter({ hasText: text });

/** One of the cards. Its `aria-setsize` says how many the list has; only those in sight are drawn. */
export const firstListItem = (page: Page) => page.getByRole('listitem').first();

/** Approves all that the list shows, through its selection. */
export async function approveAll(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Selecionar itens' }).click();
  await page.getByRole('button', { name: 'Selecionar tudo' }).click();
  // Some kinds have a second, larger button that does the same.
  await page.getByRole('contentinfo').getByRole('button', { name: 'Aprovar' }).last().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
}
