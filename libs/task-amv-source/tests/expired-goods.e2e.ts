import { expect, type Page, PHONES_WITH_KEYBOARD, showKeyboard, test } from '@sandbox/test';
import {
  button,
  clickButton,
  closed,
  confirm,
  openOurs,
  ours,
  steps,
} from '../../task-kind/tests/shelf-alert';

const MOVE = 'POST /v1/goods-movements/moved';
const TITLE = 'Alerta de Mercadoria Vencida';
const REMOVED = 'Informe a quantidade removida';

const quantity = (page: Page) => page.getByRole('group', { name: REMOVED }).getByRole('textbox');
const movement = (page: Page) => page.getByRole('button', { name: 'Lançamento de QID' });

async function choose(page: Page, title: string, option: string) {
  // While options load, the names of two choices end in "Buscando destinos e depósitos...".
  const name = new RegExp(`^${title}`);
  await page.getByRole('dialog').getByRole('button', { name }).click();
  await page.getByRole('radio', { name: option }).click();
  await clickButton(page, 'Aplicar');
}

async function fillMovement(page: Page) {
  await movement(page).click();
  await choose(page, 'Destino', 'QUEBRA');
  await choose(page, 'Depósito', '0001 - Loja');
  await expect(button(page, 'Criar')).toBeDisabled();
  await choose(page, 'Motivo', '01 - Vencido');
  await clickButton(page, 'Criar');
}

async function sayRemoved(page: Page, count: string) {
  await clickButton(page, 'Sim');
  await quantity(page).pressSequentially(count);
}

test('removed goods are written off, restocking is asked for, and the alert is closed', async ({
  page,
  sandbox,
}) => {
  const { ean, sku } = sandbox.colleague.createTask('amv', { ...ours, product: 'plain' });
  await openOurs(page, TITLE);
  await expect(page.getByRole('banner').getByText('Loja B031')).toBeVisible();
  // Only whole units are counted.
  await sayRemoved(page, '2,5');
  await fillMovement(page);
  await expect(page.getByText('Movimentação enviada com sucesso')).toBeVisible();
  expect(sandbox.received(MOVE)[0]?.body.params.IT_MAT_MOV).toEqual([
    {
      IV_DEPOSITO: '0001',
      IV_DESTINO: 'QUEBRA',
      // "X" says that `IV_MATERIAL` is a bar code.
      IV_EAN: 'X',
      IV_MATERIAL: ean,
      IV_MOTIVO: '01',
      IV_ORIGEM: 'A',
      IV_QUANTIDADE: '2.000',
      IV_USUARIO: 'MARAUJO',
      IV_WERKS: 'B031',
    },
  ]);

  await page.getByRole('checkbox', { name: 'Solicitar Reabastecimento' }).click();
  await clickButton(page, 'Finalizar e criar reabastecimento');
  await expect(page.getByRole('dialog')).toContainText('Quantidade Removida2 UN');
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado com sucesso')).toBeVisible();
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  // A restocking task ("rg") is raised, and then the alert is closed.
  expect(steps(sandbox)).toBe('rg complete');
  expect(closed(sandbox)).toMatchObject({
    sku,
    product_was_gondola: true,
    qtdy_removed: 2,
    create_qid: true,
    create_rg_task: true,
  });
  expect(closed(sandbox)).not.toHaveProperty('reason');
});

test('goods can be written off with the next tap while the keyboard is up', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('amv', { ...ours, product: 'plain' });
  await openOurs(page, TITLE);
  await clickButton(page, 'Sim');
  await quantity(page).click();
  await showKeyboard(page, PHONES_WITH_KEYBOARD['a usual phone'].keyboard);
  await quantity(page).press('2');
  await expect(movement(page)).toBeInViewport({ ratio: 1 });
});

test('goods are written off once, whatever the user answers afterwards', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('amv', { ...ours, product: 'plain' });
  await openOurs(page, TITLE);
  await sayRemoved(page, '5');
  await fillMovement(page);
  await expect(movement(page)).toContainText('Criado');

  await clickButton(page, 'Tela anterior');
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await sayRemoved(page, '4');
  await expect(movement(page)).toContainText('Criado');
  await movement(page).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await clickButton(page, 'Finalizar');
  await expect(page.getByRole('dialog')).toContainText('QID?Sim');
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado com sucesso')).toBeVisible();
  expect(sandbox.received(MOVE)).toHaveLength(1);
  expect(closed(sandbox)).toMatchObject({ qtdy_removed: 4, create_qid: true });
});

test('after a restart the answer is there, and the user hears that the ERP may have the movement already', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('amv', { ...ours, product: 'weighed' });
  await openOurs(page, TITLE);
  await sayRemoved(page, '0,350');
  const late = sandbox.holdResponse(MOVE);
  await fillMovement(page);
  await late.arrived();

  await openOurs(page, TITLE);
  await expect(quantity(page)).toHaveValue('0,35');
  late.release();
  await movement(page).click();
  await expect(page.getByText('confira antes de enviar outra vez')).toBeVisible();
  await clickButton(page, 'Voltar');
  await clickButton(page, 'Finalizar');
  await expect(page.getByRole('dialog')).toContainText('QID?Sem resposta do ERP');
  await page.keyboard.press('Escape');
  await fillMovement(page);
  await expect(movement(page)).toContainText('Criado');

  await openOurs(page, TITLE);
  await expect(movement(page)).toContainText('Criado');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado com sucesso')).toBeVisible();
  expect(sandbox.received(MOVE)).toHaveLength(2);
  expect(closed(sandbox)).toMatchObject({ qtdy_removed: 0.35, create_qid: true });
});

test('nothing is written off in the ERP for an alert that a colleague has closed', async ({
  page,
  sandbox,
}) => {
  const task = sandbox.colleague.createTask('amv', { ...ours, product: 'plain' });
  // The app counts as connected, but hears nothing of what colleagues do.
  sandbox.setEventDelivery({ copies: 0 });
  await openOurs(page, TITLE);
  await sayRemoved(page, '1');
  sandbox.colleague.closeTask(task);
  await fillMovement(page);
  await expect(page.getByText('Outra pessoa já tratou esta tarefa.')).toBeVisible();
  expect(sandbox.received(MOVE)).toEqual([]);
});

test('goods that stay on the shelf need a reason; a movement that the ERP refuses can be tried again', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('amv', { ...ours, product: 'plain' });
  sandbox.mockResponse(MOVE, {
    body: { ES_MENSAGEM: { MENSAGEM: 'Erro: depósito fechado' } },
    times: 1,
  });
  await openOurs(page, TITLE);
  await sayRemoved(page, '1');
  await fillMovement(page);
  await expect(page.getByText('Erro: depósito fechado')).toBeVisible();
  await movement(page).click();
  await expect(button(page, 'Criar')).toBeEnabled();
  await clickButton(page, 'Voltar');

  await clickButton(page, 'Não');
  await expect(movement(page)).toBeHidden();
  const reason = page.getByRole('textbox', { name: 'Escreva o motivo' });
  await reason.fill('Não');
  await expect(button(page, 'Finalizar')).toBeDisabled();
  await expect(page.getByText('Mínimo de 4 caracteres')).toBeVisible();
  await reason.fill('Não achei. '.repeat(20));
  await expect(page.getByText('200/200')).toBeVisible();
  await reason.fill('Não achei');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  expect(closed(sandbox)).toMatchObject({
    product_was_gondola: false,
    reason: 'Outro motivo',
    justification: 'Não achei',
    qtdy_removed: 0,
    create_qid: false,
  });
});
