import { expect, type Page } from '@sandbox/test';

export const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });

/** A card of a list, by the beginning of its title. */
export const card = (page: Page, title: string) =>
  page.getByRole('listitem').filter({ hasText: title }).getByRole('button').first();

export async function openSales(page: Page, open: (address?: string) => Promise<void>) {
  await open();
  await page.getByRole('tab', { name: 'Gestão' }).click();
  await page.getByRole('button', { name: 'Vendas Online' }).click();
}

/** Leads from a list through a row's dashboard to the next level: its `indicator` is tapped there. */
export async function goDown(page: Page, title: string, indicator = 'Venda Líq.') {
  await card(page, title).click();
  await page.getByRole('button', { name: indicator }).click();
}

export async function applyFilters(page: Page, change: () => Promise<void>) {
  await page.getByRole('button', { name: 'Abrir filtros' }).click();
  await expect(heading(page, 'Filtros')).toBeVisible();
  await change();
  await page.getByRole('button', { name: 'Aplicar Filtros' }).click();
  await expect(heading(page, 'Filtros')).toBeHidden();
}

/** On the filter page. */
export async function choose(page: Page, list: string, option: string) {
  await page.getByRole('button', { name: list, exact: true }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('radio', { name: option, exact: true }).click();
  await dialog.getByRole('button', { name: 'Salvar' }).click();
}
