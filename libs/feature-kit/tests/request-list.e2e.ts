import { expect, test } from '@sandbox/test';

test('a list takes another order only when the user has saved the choice; each tab has its own note', async ({
  page,
}) => {
  await page.goto('/gallery?so=request-list');
  const first = page.getByRole('listitem').first();
  const save = page.getByRole('button', { name: 'Guardar' });
  const choose = async (order: string) => {
    await page.getByRole('button', { name: 'Abrir filtros' }).click();
    await page.getByRole('radio', { name: order }).click();
  };
  await expect(first).toContainText('Zebra');
  await choose('Alfabético A-Z');
  await page.getByRole('button', { name: 'Dispensar' }).click();
  await expect(first).toContainText('Zebra');
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 4000);
  await choose('Mais recente');
  await expect(save).toBeDisabled();
  await page.getByRole('radio', { name: 'Alfabético A-Z' }).click();
  await save.click();
  await expect(first).toContainText('Arroz Integral');

  await page.getByRole('tab', { name: 'Finalizado' }).click();
  await expect(page.getByText('Os dados são dos últimos 10 dias.')).toBeVisible();
  await page.getByPlaceholder('Pesquisar').fill('uva');
  await expect(page.getByText('Exibindo dados dos últimos 10 dias.')).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  // The tab counts all its requests, though the search has found none.
  await expect(page.getByRole('tab', { name: 'Finalizado' })).toContainText('3333');
});

test('the way back from a request leads to its row, but from another tab or a search to the top of the first tab', async ({
  page,
}) => {
  await page.goto('/gallery?so=request-list');
  const first = page.getByText('Zebra de Pelúcia');
  /** Scrolls far down, opens a request there, and goes back to the list. */
  const openFarDown = async () => {
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 4000);
    await expect(first).toBeHidden();
    await page.getByRole('listitem').nth(8).getByRole('button').first().click();
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await expect(page.getByRole('listitem').first()).toBeVisible();
  };
  await expect(first).toBeVisible();
  await openFarDown();
  await expect(first).toBeHidden();
  await page.mouse.wheel(0, -9000);
  await page.getByRole('tab', { name: 'Finalizado' }).click();
  await openFarDown();
  await expect(first).toBeInViewport();
  await page.getByPlaceholder('Pesquisar').fill('Produto 11');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(first).toBeInViewport();
});
