import { button, expect, type Page, test } from '@sandbox/test';

const tasksLeft = (page: Page) => page.getByText(/^\d+ ite(m|ns) por resolver$/);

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
  const all = (await tasksLeft(page).textContent()) ?? '';
  await button(page, 'Abrir filtros').click();
  await expect(button(page, 'Aplicar Filtros')).toBeDisabled();
  await expect(button(page, 'Limpar')).toBeDisabled();

  await page.getByRole('button', { name: 'Marca' }).click();
  await page.getByRole('checkbox').first().click();
  await button(page, 'Guardar').click();
  await expect(button(page, 'Limpar')).toBeDisabled();
  await button(page, 'Aplicar Filtros').click();
  await expect(tasksLeft(page)).not.toHaveText(all);

  await button(page, 'Abrir filtros').click();
  await button(page, 'Limpar').click();
  await expect(tasksLeft(page)).toHaveText(all);
});

test('a double tap that keeps a choice does not clear the filter under the dialog', async ({
  page,
  open,
}) => {
  await open('/task/rg/list/sections');
  const choose = async (place: number) => {
    await button(page, 'Abrir filtros').click();
    await page.getByRole('button', { name: 'Marca' }).click();
    await page.getByRole('checkbox').nth(place).click();
  };
  await choose(0);
  await button(page, 'Guardar').click();
  await button(page, 'Aplicar Filtros').click();
  await choose(1);
  // The first tap closes the dialog. The second one must not reach "Limpar", which lies under "Guardar".
  await button(page, 'Guardar').dblclick();
  await button(page, 'Aplicar Filtros').click();
  await button(page, 'Abrir filtros').click();
  await expect(button(page, 'Limpar')).toBeEnabled();
});

test('choices that weren’t applied are dropped', async ({ page, open }) => {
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

test.describe('filters by days', () => {
  test.use({ now: '2026-03-02T09:30:00-03:00' });

  test('alerts about expiry can be filtered by days, and the filter can be cleared', async ({
    page,
  }) => {
    await page.goto('/gallery?so=task-filter');
    const handedBack = page.getByLabel('Validade', { exact: true });
    await button(page, 'Validade').click();
    await page.getByRole('button', { name: 'Data de brigada' }).click();
    const calendar = page.getByRole('dialog', { name: 'Data de Brigada' });
    await calendar.getByText('10', { exact: true }).click();
    await calendar.getByText('12', { exact: true }).click();
    await button(page, 'Aplicar').click();
    await page.getByRole('button', { name: 'Data de validade' }).click();
    await page.getByRole('radio', { name: 'Hoje' }).click();
    await button(page, 'Aplicar data').click();
    await button(page, 'Aplicar Filtros').click();
    await expect(handedBack).toContainText(
      '"dateBrigade":["2026-03-10T03:00:00.000Z","2026-03-12T03:00:00.000Z"],"dateValidity":["0"]',
    );

    await button(page, 'Validade').click();
    await expect(page.getByText('10/03/2026 - 12/03/2026')).toBeVisible();
    await button(page, 'Limpar data').click();
    await button(page, 'Aplicar Filtros').click();
    await expect(handedBack).not.toContainText('dateBrigade');

    await button(page, 'Validade').click();
    await button(page, 'Limpar').click();
    await expect(handedBack).toContainText('"dateBrigade":[],"dateValidity":[""]');
  });
});
