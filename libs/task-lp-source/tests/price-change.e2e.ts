import { expect, test } from '@sandbox/test';
import {
  askForNewPrice,
  clickButton,
  confirm,
  INJECT,
  ours,
} from '../../task-kind/tests/shelf-alert';

test.use({ platform: 'android' });

test('a wrong price leads from the closed task to the form for a new one, and back', async ({
  page,
  sandbox,
}) => {
  const { _id, sku } = sandbox.colleague.createTask('lp', {
    ...ours,
    product: 'plain',
    is_repeated: false,
  });
  sandbox.colleague.createTask('lp', { ...ours, product_name: 'VINHO BRANCO' });
  // An app of the gallery, which has the clearance and the form for a new price.
  await page.goto('/gallery?so=shelf-alerts');
  await clickButton(page, 'Abrir alertas');
  await clickButton(page, 'Liquidações');
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await page
    .getByRole('group', { name: 'O preço está' })
    .getByRole('button', { name: 'Não' })
    .click();
  await clickButton(page, 'Tirar foto');
  // The camera takes the place of the page. Its own button has the same name.
  await expect(page.getByRole('region', { name: /foto/ })).toBeHidden();
  await clickButton(page, 'Tirar foto');
  await clickButton(page, 'Confirmar');
  await clickButton(page, 'Finalizar');
  await expect(page.getByRole('dialog')).toContainText('será redirecionado para a criação');
  await clickButton(page, 'Sim, confirmar');
  await confirm(page, 'Ir a solicitação de alteração de preço');
  await askForNewPrice(page);
  const request = sandbox.received(INJECT).at(-1)?.body;
  expect(request).toMatchObject({ type: 'sap', task_lp_id: _id, sku });
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  await expect(page.getByText('Tarefa', { exact: true })).toBeVisible();
});
