import { expect, type Page, test } from '@sandbox/test';
import {
  button,
  COMPLETE,
  clickButton,
  closed,
  confirm,
  FIND_PRODUCT,
  INJECT,
  openOurs,
  ours,
} from './shelf-alert';

/**
 * Resolves when the app gives up a call that nobody needs any more. The call would hold one of the browser's few
 * connections.
 */
const endOfCall = (page: Page) =>
  page.waitForEvent('requestfailed', (request) => request.url().endsWith('find/one'));

test('a late answer about one product is neither shown nor sent for the next', async ({
  page,
  sandbox,
}) => {
  const slow = sandbox.colleague.createTask('apv', { ...ours, product: 'longName' });
  const next = sandbox.colleague.createTask('apv', {
    ...ours,
    product: 'soldOut',
    product_name: 'VINHO BRANCO',
  });
  const late = sandbox.holdResponse(FIND_PRODUCT, ({ body }) => String(body.ean) === slow.ean);
  await page.goto('/task/apv/list/sections');
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await late.arrived();
  const ended = endOfCall(page);
  await clickButton(page, 'Tela anterior');
  await ended;
  await page.getByRole('button', { name: 'Vinho Branco' }).click();
  await expect(page.getByRole('banner').getByText('0 UN')).toBeVisible();

  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado')).toBeVisible();
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ sku: next.sku, stock: 0 });
});

test('nobody waits for the product: without it, the alert’s own figures go out', async ({
  page,
  sandbox,
}) => {
  const { ean } = sandbox.colleague.createTask('apv', { ...ours, product: 'plain', stock: 7 });
  const product = sandbox.holdResponse(FIND_PRODUCT);
  await openOurs(page, 'Alerta Perda de Venda');
  await product.arrived();
  await expect(page.getByText('Sem estoque')).toBeHidden();
  await expect(button(page, 'Tentar novamente')).toBeHidden();
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado')).toBeVisible();
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ type: 'rg', ean, stock: 7 });
  expect(closed(sandbox)).toMatchObject({ reason: 'Repor gôndola' });
});

test('a user who has left the task hears nothing more of its product', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  sandbox.mockResponse(FIND_PRODUCT, { status: 500 });
  const late = sandbox.holdResponse(FIND_PRODUCT);
  await page.goto('/task/apv/list/sections');
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await late.arrived();
  const ended = endOfCall(page);
  await clickButton(page, 'Tela anterior');
  late.release();
  await ended;
  await clickButton(page, 'Tela anterior');
  await expect(page.getByRole('heading', { name: 'Alerta de Perda de Venda' })).toBeVisible();
  await expect(page.getByRole('alert')).toBeHidden();
});

test('a task that is opened again waits for its product again', async ({ page, sandbox }) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'soldOut' });
  await openOurs(page, 'Alerta Perda de Venda');
  const stock = page.getByRole('banner').getByText('0 UN');
  await expect(stock).toBeVisible();
  await clickButton(page, 'Tela anterior');
  const product = sandbox.holdResponse(FIND_PRODUCT);
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await product.arrived();
  await expect(stock).toBeHidden();
  product.release();
  await expect(stock).toBeVisible();
});

test('a user who leaves while the answer is on its way is not led further back', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  const late = sandbox.holdResponse(COMPLETE);
  await page.goto('/task/apv/list/sections');
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await late.arrived();
  await page.goBack();
  late.release();
  await expect(page.getByText('O alerta foi tratado')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'ADEGA' })).toBeVisible();
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
});

test('a user who has gone to another module before the answer comes stays there', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  const late = sandbox.holdResponse(COMPLETE);
  await openOurs(page, 'Alerta Perda de Venda');
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await late.arrived();
  // Past the lists of products and sections, to the task center.
  await page.evaluate(() => history.go(-3));
  const center = page.getByRole('heading', { name: 'Central de Tarefas' });
  await expect(center).toBeVisible();
  late.release();
  await expect(page.getByText('O alerta foi tratado')).toBeVisible();
  await expect(center).toBeVisible();
});

test('the buttons stay under the finger when the product comes', async ({ page, sandbox }) => {
  sandbox.colleague.createTask('asv', { ...ours, product: 'soldOut' });
  const product = sandbox.holdResponse(FIND_PRODUCT);
  await openOurs(page, 'Alerta de Mercadoria sem Venda');
  await product.arrived();
  await expect(page.getByText('Última recepção', { exact: true })).toBeHidden();
  const no = button(page, 'Não');
  await no.scrollIntoViewIfNeeded();
  const before = await no.boundingBox();
  product.release();
  await expect(page.getByText('Alteração de preço')).toBeVisible();
  await expect(page.getByText('Última recepção', { exact: true })).toBeVisible();
  expect(await no.boundingBox()).toEqual(before);
});
