import { expect, type Page, test } from '@sandbox/test';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const left = (page: Page) => page.getByText(/^\d+ ite(m|ns) por resolver$/);

async function orderBy(page: Page, order: string) {
  await button(page, 'Ordernar por').click();
  await page.getByRole('dialog', { name: 'Ordenar por' }).getByText(order).click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

test('a list is narrowed to some brands, and is whole again after clearing', async ({
  page,
  open,
}) => {
  await open('/task/rg/list/sections');
  const all = (await left(page).textContent()) ?? '';
  await button(page, 'Abrir filtros').click();
  await expect(button(page, 'Aplicar Filtros')).toBeDisabled();
  await expect(button(page, 'Limpar')).toBeDisabled();

  await page.getByRole('button', { name: 'Marca' }).click();
  await page.getByRole('checkbox').first().click();
  await button(page, 'Guardar').click();
  await expect(button(page, 'Limpar')).toBeDisabled();
  await button(page, 'Aplicar Filtros').click();
  await expect(left(page)).not.toHaveText(all);

  await button(page, 'Abrir filtros').click();
  await button(page, 'Limpar').click();
  await expect(left(page)).toHaveText(all);
});

test('what was chosen but not applied is gone', async ({ page, open }) => {
  await open('/task/rg/list/sections');
  await button(page, 'Abrir filtros').click();
  await orderBy(page, 'Alfabético Z-A');
  await button(page, 'Tela anterior').click();
  await button(page, 'Abrir filtros').click();
  await expect(page.getByText('Alfabético A-Z')).toBeVisible();
});

test('clearing brings back the order of tasks that the kind starts with', async ({
  page,
  open,
}) => {
  await open('/task/rg/list/sections');
  await page.getByRole('button', { name: 'Padaria' }).click();
  await button(page, 'Abrir filtros').click();
  await expect(page.getByText('Padaria')).toBeVisible();
  await expect(page.getByText('Armazenado não Exposto')).toBeVisible();
  await expect(button(page, 'Limpar')).toBeDisabled();
  await orderBy(page, 'Mais recente');
  await button(page, 'Aplicar Filtros').click();

  await button(page, 'Abrir filtros').click();
  await expect(page.getByText('Mais recente')).toBeVisible();
  await button(page, 'Limpar').click();
  await button(page, 'Abrir filtros').click();
  await expect(page.getByText('Armazenado não Exposto')).toBeVisible();
});
