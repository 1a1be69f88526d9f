import { expect, type Page, test } from '@sandbox/test';
import {
  button,
  clickButton,
  closed,
  confirm,
  FIND_PRODUCT,
  INJECT,
  openOurs,
  ours,
  steps,
} from '../../task-kind/tests/shelf-alert';

const uber = { ...ours, origin: 'FRC' };
const open = (page: Page) => openOurs(page, 'Alerta de Ruptura de E-commerce', 'Uber');
const DONE = 'O alerta foi tratado com sucesso.';

test('each online channel has a list of its own alerts', async ({ page, sandbox }) => {
  sandbox.colleague.createTask('are', { ...uber, is_product_replaced: true, product_name: 'PÃO' });
  sandbox.colleague.createTask('are', {
    ...uber,
    is_product_replaced: false,
    product_name: 'BOLO',
  });
  sandbox.colleague.createTask('are', { ...ours, origin: 'FRCC', product_name: 'LEITE' });
  await page.goto('/task/are/list/ecommerce');
  await page.getByRole('button', { name: 'Uber' }).click();
  await page.getByRole('button', { name: 'Adega' }).click();
  await expect(page.getByText('Central de Tarefas - Uber')).toBeVisible();
  await expect(page.getByRole('listitem')).toHaveText([/Pão.*Item Substituído/, /Bolo.*Faltante/]);

  await clickButton(page, 'Abrir filtros');
  await page.getByRole('button', { name: 'Tipo de Ruptura' }).click();
  await page.getByRole('checkbox', { name: 'Itens faltantes' }).click();
  await clickButton(page, 'Guardar');
  await clickButton(page, 'Aplicar Filtros');
  await expect(page.getByRole('listitem')).toHaveText([/Bolo/]);
});

test('a product that was in the stockroom gets a restocking task', async ({ page, sandbox }) => {
  const { sku } = sandbox.colleague.createTask('are', { ...uber, is_product_replaced: false });
  await open(page);
  await expect(page.getByText('e a quantidade não entregue foi')).toBeVisible();
  await clickButton(page, 'Sim');
  await clickButton(page, 'Pronto, continuar');
  await confirm(page);
  await expect(page.getByText('É necessário informar um motivo!')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();

  await clickButton(page, 'Pronto, continuar');
  await page.getByRole('radio', { name: 'Armazenado não Exposto' }).click();
  await confirm(page);
  await expect(page.getByText('a tarefa de reabastecimento foi criada')).toBeVisible();
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  expect(steps(sandbox)).toBe('rg complete');
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ sku, origin: 'ARE' });
  expect(closed(sandbox)).toMatchObject({
    reason: 'Armazenado não Exposto (produto estava no depósito)',
    product_was_gondola: true,
    create_rg_task: true,
  });
});

test.describe('a product that is in stock on paper only', () => {
  for (const { name, store, raised } of [
    { name: 'gets a stock adjustment', store: 'B031', raised: 'complete ae' },
    { name: 'gets none in a store that takes no adjustments', store: 'O117', raised: 'complete' },
  ]) {
    test.describe(() => {
      test.use({ store });
      test(name, async ({ page, sandbox }) => {
        sandbox.colleague.createTask('are', { ...uber, store });
        // The user hears nothing of an adjustment that fails: the app tries again by itself.
        sandbox.mockResponse(INJECT, { status: 500 });
        await open(page);
        await clickButton(page, 'Não');
        await clickButton(page, 'Finalizar');
        await page.getByRole('radio', { name: 'Estoque virtual' }).click();
        await confirm(page);
        await expect(page.getByText(DONE)).toBeVisible();
        await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
        await expect(page.getByRole('alert')).toBeHidden();
        expect(steps(sandbox)).toBe(raised);
        expect(closed(sandbox)).toMatchObject({ create_rg_task: false });
      });
    });
  }
});

test('the alert shows which product the customer got instead', async ({ page, sandbox }) => {
  const { sku, name } = sandbox.product('tillPriceDiffers');
  // No product has the bar code 404, so the app looks for the SKU next.
  const codes = { substitute_product_ean: '404', substitute_product_sku: String(sku) };
  sandbox.colleague.createTask('are', { ...uber, is_product_replaced: true, ...codes });
  await open(page);
  await expect(page.getByText('O item comprado foi substituido por:')).toBeVisible();
  await expect(page.getByText(name)).toBeVisible();

  const isSubstitute = ({ ean, sku }: Record<string, string>) =>
    ean === '404' || sku === codes.substitute_product_sku;
  let isDown = true;
  for (const [answer, words] of [
    [{ body: '' }, 'Produto substituído não encontrado na origem.'],
    [{ status: 504 }, 'Tempo limite atingido, tente novamente mais tarde'],
  ] as const) {
    sandbox.mockResponse(FIND_PRODUCT, {
      ...answer,
      when: ({ body }) => isDown && isSubstitute(body),
    });
    await clickButton(page, 'Tela anterior');
    await page.getByRole('button', { name: 'Vinho Tinto' }).click();
    await expect(page.getByText(words)).toBeVisible();
    await expect(page.getByText('O item comprado foi substituido por:')).toBeVisible();
    await expect(page.getByText(name)).toBeHidden();
    await expect(button(page, 'Finalizar')).toBeVisible();
  }
  isDown = false;
  await clickButton(page, 'Tentar novamente');
  await expect(page.getByText(name)).toBeVisible();
});

test('the buttons stay in place when the product that the customer got is loaded', async ({
  page,
  sandbox,
}) => {
  const { ean, name } = sandbox.product('longName');
  const substitute = { is_product_replaced: true, substitute_product_ean: String(ean) };
  sandbox.colleague.createTask('are', { ...uber, ...substitute, product: 'plain' });
  const late = sandbox.holdResponse(FIND_PRODUCT, ({ body }) => String(body.ean) === String(ean));
  await open(page);
  await late.arrived();
  await expect(page.getByText('Última recepção')).toBeVisible();
  const no = button(page, 'Não');
  await no.scrollIntoViewIfNeeded();
  const before = await no.boundingBox();
  late.release();
  await expect(page.getByText(name)).toBeVisible();
  expect(await no.boundingBox()).toEqual(before);
});
