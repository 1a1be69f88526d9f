import { expect, type Page, test } from '@sandbox/test';
import {
  clickButton,
  closed,
  confirm,
  INJECT,
  openOurs,
  ours,
  steps,
} from '../../task-kind/tests/shelf-alert';

const open = (page: Page) => openOurs(page, 'Alerta de Mercadoria sem Venda');
const check = (page: Page, name: string) => page.getByRole('checkbox', { name }).click();
const DONE = 'O alerta foi tratado com sucesso.';

test('all that the user asks for is raised before the alert is closed', async ({
  page,
  sandbox,
}) => {
  const product = 'tillPriceDiffers';
  const { sku } = sandbox.colleague.createTask('asv', { ...ours, origin: 'ASV', product });
  await open(page);
  await check(page, 'Ajuste de estoque');
  await check(page, 'Emissão de etiqueta');
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await expect(page.getByRole('dialog')).toContainText(
    'reabastecer a gôndola e ajuste de estoque!',
  );
  await confirm(page);
  await expect(page.getByText(DONE)).toBeVisible();
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();

  // Restocking (`rg`), stock adjustment (`ae`), label (`ee`), and then the closing of the alert.
  expect(steps(sandbox)).toBe('rg ae ee complete');
  const raised = sandbox.received(INJECT).map(({ body }) => body);
  for (const task of raised) expect(task).toMatchObject({ sku, origin: 'ASV' });
  const [, , label] = raised;
  expect(label).toMatchObject({ product_name: 'VINHO TINTO', divergence: true });
  expect(label.old_price).not.toBe(label.new_price);
  expect(closed(sandbox)).toMatchObject({
    product_was_gondola: false,
    reason: 'Repor gôndola',
    create_rg_task: true,
    create_ae_task: true,
    create_ee_task: true,
    create_sap_task: false,
  });
});

test('the alert stays open if a follow-up can’t be raised, and the next try raises it', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('asv', { ...ours, origin: 'JASV', product: 'plain' });
  sandbox.mockResponse(INJECT, { status: 500, times: 1 });
  await open(page);
  await check(page, 'Ajuste de estoque');
  await clickButton(page, 'Sim');
  for (const outcome of ['Não foi possível criar o alerta de ajuste de estoque', DONE]) {
    await clickButton(page, 'Pronto, continuar');
    await expect(page.getByRole('radio', { name: 'Preço não atrativo' })).toBeHidden();
    await page.getByRole('radio', { name: 'Preferências do consumidor' }).click();
    await confirm(page);
    await expect(page.getByText(outcome)).toBeVisible();
    await expect(page.getByRole('dialog')).toBeHidden();
  }
  expect(steps(sandbox)).toBe('ae ae complete');
  expect(closed(sandbox)).toMatchObject({ reason: 'Preferências do consumidor' });
});

test('a label for a product without a bar code has no price of the tills, as none can be looked up', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('asv', { ...ours, product: 'withoutEan' });
  await open(page);
  await check(page, 'Emissão de etiqueta');
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await expect(page.getByText(DONE)).toBeVisible();
  const label = sandbox.received('POST /v1/inject/ee').at(-1)?.body;
  expect(label).toMatchObject({ old_price: 0, divergence: true });
  expect(label.new_price).toBeGreaterThan(0);
  expect(sandbox.received('POST /consult/item')).toEqual([]);
});
