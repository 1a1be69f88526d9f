import { button, expect, type Page, test } from '@sandbox/test';

test.beforeEach(({ page }) => page.goto('/gallery?so=dialogs'));

const option = (page: Page, name: string) => page.getByRole('radio', { name });
const dialog = (page: Page) => page.getByRole('dialog');

test('without a confirm button a choice closes the dialog, and a second tap on it clears the choice', async ({
  page,
}) => {
  const order = page.getByRole('status', { name: 'Ordenar', exact: true });
  await button(page, 'Ordenar').click();
  await option(page, 'Maior valor').click();
  await expect(dialog(page)).toBeHidden();
  await expect(order).toHaveText('largest');
  await button(page, 'Ordenar').click();
  await option(page, 'Maior valor').click();
  await expect(dialog(page)).toBeHidden();
  await expect(order).toBeEmpty();
});

test('a mandatory reason needs five characters, and outlives the dialog', async ({ page }) => {
  const confirm = button(page, 'Guardar');
  const reason = page.getByRole('textbox', { name: 'Motivo' });
  await button(page, 'Ordenar com motivo').click();
  await reason.fill('Caro!');
  await expect(confirm).toBeDisabled();
  await option(page, 'Mais recentes').click();
  await expect(confirm).toBeEnabled();
  await button(page, 'Dispensar').click();
  await button(page, 'Ordenar com motivo').click();
  await expect(reason).toHaveValue('Caro!');
  await reason.fill('Caro');
  await expect(confirm).toBeDisabled();
});

test('a decision is justified in the user’s own words, and sent once', async ({ page }) => {
  const confirm = button(page, 'Confirmar');
  await button(page, 'Rejeitar').click();
  await expect(confirm).toBeDisabled();
  await option(page, 'Produto mal posicionado').click();
  await expect(confirm).toBeEnabled();
  await expect(page.getByRole('textbox')).toBeHidden();

  await option(page, 'Outro motivo').click();
  await expect(page.getByText('É necessário informar o motivo.')).toBeVisible();
  await page.getByLabel('Qual é o motivo? (*)').fill('Caiu');
  await expect(page.getByText('É necessário informar o motivo.')).toBeHidden();
  await confirm.dblclick();
  await expect(dialog(page)).toBeHidden();
  await expect(page.getByRole('status', { name: 'Enviados' })).toHaveText('Caiu');

  await button(page, 'Rejeitar').click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
  await expect(confirm).toBeDisabled();
});
