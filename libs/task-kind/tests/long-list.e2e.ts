import { expect, test } from '@sandbox/test';
import { clickButton, confirm } from './shelf-alert';

test.use({ scale: 'busy' });

test('after closing a task far down a long list, the user is back at the same place', async ({
  page,
  sandbox,
}) => {
  const tasks = sandbox.tasks({ store: 'B031', state: 'PENDING' });
  // With all tasks in one section, its list is long.
  for (const task of tasks) {
    sandbox.colleague.updateTask(task, { type: 'rg', section: 'ADEGA' });
  }
  await page.goto('/task/rg/list/sections');
  await page.getByRole('button', { name: 'Adega' }).click();
  const rows = page.getByRole('listitem').filter({ hasText: 'SKU' });
  await expect(rows.first()).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 6000);
  const count = page.getByText('itens por resolver');
  await expect(count).not.toBeInViewport();

  const [row, next] = [rows.nth(6), rows.nth(7)];
  const name = (await next.getByText('SKU').textContent()) ?? '';
  await row.getByRole('button').first().click();
  await clickButton(page, 'Problema com o produto ?');
  await page.getByRole('radio', { name: 'Em movimentação interna' }).click();
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado com sucesso')).toBeVisible();
  await expect(count).toHaveText(`${tasks.length - 1} itens por resolver`);
  await expect(rows.filter({ hasText: name })).toBeInViewport();
  await expect(count).not.toBeInViewport();

  // In another order, the list begins at its top.
  await clickButton(page, 'Abrir filtros');
  await clickButton(page, 'Ordernar por');
  await page.getByRole('radio', { name: 'Maior a menor preço' }).click();
  await clickButton(page, 'Aplicar Filtros');
  await expect(page.locator('[aria-posinset="1"]')).toBeInViewport();
});
