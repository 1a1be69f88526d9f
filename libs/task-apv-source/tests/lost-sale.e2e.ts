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
  steps,
} from '../../task-kind/tests/shelf-alert';

const open = (page: Page) => openOurs(page, 'Alerta Perda de Venda');
const RESTOCKED = 'O alerta foi tratado e a tarefa de reabastecimento foi criada com sucesso.';

test('a product that isn’t on its shelf is restocked, and the alert is closed', async ({
  page,
  sandbox,
}) => {
  const task = { ...ours, unit: 'UN', qty_sale: 2, minimum_qty_sale: 9, justification: 'Antiga' };
  const { sku } = sandbox.colleague.createTask('apv', { ...task, origin: 'APV', product: 'plain' });
  await open(page);
  await expect(page.getByText('Vendemos 2 UN')).toBeVisible();
  await expect(page.getByText('e a venda mínima prevista é de 9 UN')).toBeVisible();
  await expect(button(page, 'Finalizar')).toBeDisabled();

  await clickButton(page, 'Não');
  await expect(page.getByText('Será solicitado o reabastecimento da gôndola!')).toBeInViewport();
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await expect(page.getByText(RESTOCKED)).toBeVisible();
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();

  // The restocking task (`rg`) is raised before the alert is closed.
  expect(steps(sandbox)).toBe('rg complete');
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({
    sku,
    origin: 'APV',
    section: 'PADARIA',
  });
  expect(closed(sandbox)).toMatchObject({
    state: 'COMPLETED',
    user_closed: 'Marina Araújo',
    date_closed: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d-03:00$/),
    product_was_gondola: false,
    reason: 'Repor gôndola',
    justification: 'Antiga',
    create_rg_task: true,
  });
});

test('after a failure the user confirms again, and the product gets no second restocking task', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'soldOut' });
  sandbox.mockResponse(INJECT, { status: 500, times: 1 });
  sandbox.mockResponse(COMPLETE, { status: 504, times: 1 });
  await open(page);
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  // First the restocking task fails, and then the closing of the alert. At the third try the restocking task is there.
  for (const outcome of [
    'Não foi possível criar o alerta para reabaster e encerrar a tarefa.',
    'Não foi possível tratar o alerta. Tente novamente em alguns instantes.',
    'Já há um alerta de reabastecimento pendente para esse produto.',
  ]) {
    await confirm(page);
    await expect(page.getByText(outcome)).toBeVisible();
  }
  await expect(page.getByText(RESTOCKED)).toBeVisible();
  expect(steps(sandbox)).toBe('rg rg complete rg complete');
  expect(closed(sandbox)).toMatchObject({ reason: 'Sem estoque', create_rg_task: true });
});

test('if the product can’t be looked up, the stock in the alert tells whether it is sold out', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  sandbox.mockResponse(FIND_PRODUCT, { status: 500 });
  await open(page);
  await expect(page.getByText('Produto não carregado')).toBeVisible();
  await expect(page.getByText('Sem estoque')).toBeHidden();
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await expect(page.getByText(RESTOCKED)).toBeVisible();
  expect(closed(sandbox)).toMatchObject({ reason: 'Repor gôndola' });
});

test('for a product that is on its shelf, the user says why it doesn’t sell', async ({
  page,
  sandbox,
}) => {
  const online = { ...ours, origin: 'FRCC', lost_sales: undefined, justification: 'Antiga' };
  sandbox.colleague.createTask('apv', online);
  await open(page);
  await expect(page.getByText('e a quantidade não entregue foi')).toBeVisible();
  await expect(page.getByText('Qtd visitas shopper')).toBeVisible();
  await clickButton(page, 'Sim');
  await expect(page.getByText('O EAN está correto')).toBeInViewport();
  await clickButton(page, 'Sim');
  await expect(button(page, 'Finalizar')).toBeDisabled();
  await clickButton(page, 'Sim');

  await clickButton(page, 'Pronto, continuar');
  await expect(page.getByRole('radio')).toHaveCount(5);
  await expect(page.getByRole('radio', { name: 'Preço não atrativo' })).toBeHidden();
  await page.getByRole('radio', { name: 'Estava sem preço' }).click();
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado com sucesso.')).toBeVisible();
  expect(steps(sandbox)).toBe('complete');
  expect(closed(sandbox)).toMatchObject({
    product_was_gondola: true,
    reason: 'Estava sem preço',
    create_rg_task: false,
  });
  expect(closed(sandbox)).not.toHaveProperty('justification');
});

test('a reason of the user’s own is sent as it was typed, though another one was tapped by mistake', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, origin: 'APV' });
  await open(page);
  await clickButton(page, 'Sim');
  await clickButton(page, 'Pronto, continuar');
  await expect(page.getByRole('radio', { name: 'Preço não atrativo' })).toBeVisible();
  await page.getByRole('radio', { name: 'Outro motivo' }).click();
  await page.getByRole('textbox').fill('Mofo');
  await page.getByRole('radio', { name: 'Preço não atrativo' }).click();
  await page.getByRole('radio', { name: 'Outro motivo' }).click();
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado com sucesso.')).toBeVisible();
  expect(closed(sandbox)).toMatchObject({ reason: 'Outro motivo', justification: 'Mofo' });
});
