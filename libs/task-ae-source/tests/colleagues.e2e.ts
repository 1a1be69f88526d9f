import { expect, test } from '@sandbox/test';
import {
  button,
  confirm,
  count,
  INJECT,
  openListening,
  openTask,
  press,
  UPDATE,
  wine,
} from './screens';

const QUERY = 'POST /v1/fetch/tasks/query';
const TO_PREVENTION = 'Enviar à prevenção de perdas';

test.describe('while the checker counts', () => {
  test.use({ person: 'checker' });

  test('if all of a product is in the stockroom, its shelf is refilled', async ({
    page,
    open,
    sandbox,
  }) => {
    const { sku } = sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_CHECKER' });
    // The count is a success, even if the task to refill the shelf can't be created.
    sandbox.mockResponse(INJECT, { status: 500 });
    await open('/task/ae/list/sections');
    await openTask(page);
    await count(page, 'Depósito', '5');
    await count(page, 'Salão de Vendas', '0');
    await expect(page.getByText('Será gerado uma tarefa de reabastecimento')).toBeVisible();
    await press(page, TO_PREVENTION);
    await confirm(page);
    await expect(page.getByText('enviada para revisão')).toBeVisible();
    const [restocking] = sandbox.received(INJECT);
    expect(restocking?.path).toContain('/rg');
    expect(restocking?.body).toMatchObject({ origin: 'ANE', stock: 5, sku: String(Number(sku)) });
  });

  test('changes that a colleague makes to the task are kept', async ({ page, open, sandbox }) => {
    const task = sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_CHECKER' });
    await open('/task/ae/list/sections');
    await openTask(page);
    await count(page, 'Depósito', '5');
    await count(page, 'Salão de Vendas', '2');
    sandbox.colleague.updateTask(task, { product_name: 'VINHO TINTO RESERVA', stock: 77 });
    await expect(page.getByText('Vinho Tinto Reserva')).toBeVisible();
    await press(page, TO_PREVENTION);
    await confirm(page);
    await expect(page.getByText('enviada para revisão')).toBeVisible();
    expect(sandbox.received(UPDATE)[0]?.body).toMatchObject({
      stock: 77,
      current_count_deposit: 5,
    });
  });

  test('a task that a colleague has counted is not counted twice', async ({ page, sandbox }) => {
    const task = sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_CHECKER' });
    const hear = await openListening(page, '/task/ae/list/sections');
    await openTask(page);
    await count(page, 'Depósito', '5');
    await count(page, 'Salão de Vendas', '2');
    await press(page, TO_PREVENTION);
    await hear(() => sandbox.colleague.updateTask(task, { internal_status: 'TO_PREVENTION' }));
    await confirm(page);
    await expect(page.getByText('Outra pessoa já tratou esta tarefa')).toBeVisible();
    expect(sandbox.received(UPDATE)).toEqual([]);
    await expect(page.getByRole('group', { name: 'Depósito' }).getByRole('textbox')).toHaveValue(
      '5',
    );
  });

  test('a user who also reviews sees a colleague’s count before sending the task on', async ({
    page,
    sandbox,
  }) => {
    sandbox.grant('checker', 'STOCK_ADJUST_GENERAL_PREVENTION');
    const task = sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_CHECKER' });
    await page.goto('/task/ae/list/sections');
    await openTask(page);
    await count(page, 'Depósito', '5');
    await count(page, 'Salão de Vendas', '2');
    await press(page, TO_PREVENTION);
    await expect(page.getByRole('dialog')).toBeVisible();
    sandbox.colleague.updateTask(task, { internal_status: 'TO_PREVENTION' });
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(button(page, 'Enviar ao gerente')).toBeDisabled();
    await page.getByRole('switch', { name: 'Recontar itens' }).click();
    await expect(page.getByText('Total contado: 0 un')).toBeVisible();
    expect(sandbox.received(UPDATE)).toEqual([]);
  });
});

test('an approval that has arrived is told as a success, though its answer was lost', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_MANAGER_APPROVAL' });
  sandbox.mockResponse(UPDATE, { status: 504, isProcessed: true });
  await open('/task/ae/approval/list/sections');
  await openTask(page);
  await press(page, 'Enviar para o assistente');
  await confirm(page);
  await expect(page.getByText('O pedido de aprovação foi enviado')).toBeVisible();
  expect(sandbox.received(UPDATE)).toHaveLength(1);
});

test('a task can be approved while the service has it open, even if a new list lacks it', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_MANAGER_APPROVAL' });
  await open('/task/ae/approval/list/sections');
  await openTask(page);
  await expect(button(page, 'Enviar para o assistente')).toBeVisible();
  // Only the question for the whole list has this limit.
  const isList = ({ body }: { body: { limit?: number } }) => body.limit === 1000;
  sandbox.mockResponse(QUERY, { body: { result: [] }, when: isList });
  const refreshed = page.waitForResponse(/tasks.query/);
  sandbox.socket.disconnectAll();
  await (await refreshed).finished();
  await press(page, 'Enviar para o assistente');
  await confirm(page);
  await expect(page.getByText('O pedido de aprovação foi enviado')).toBeVisible();
});

test('a step that fails can be taken again with what was typed', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_MANAGER_APPROVAL' });
  sandbox.mockResponse(UPDATE, { status: 500, times: 1 });
  await open('/task/ae/approval/list/sections');
  await openTask(page);
  await press(page, 'Solicitar recontagem');
  await page.getByRole('textbox', { name: 'Observação' }).fill('Contar a ponta');
  await confirm(page);
  await expect(page.getByText('Erro ao enviar para auditoria. Tente novamente.')).toBeVisible();
  await press(page, 'Solicitar recontagem');
  await confirm(page);
  await expect(page.getByText('enviada para auditoria')).toBeVisible();
  expect(sandbox.received(UPDATE)[1]?.body.history.at(-1)).toMatchObject({
    justification_action: 'Contar a ponta',
  });
});

test('approving many tasks at once sends only those still open, with their newest data', async ({
  page,
  sandbox,
}) => {
  const waiting = { ...wine, internal_status: 'TO_MANAGER_APPROVAL' };
  const [changed, gone, refused] = ['TINTO', 'BRANCO', 'ROSÉ'].map((name) =>
    sandbox.colleague.createTask('ae', { ...waiting, product_name: `VINHO ${name}` }),
  );
  if (!changed || !gone || !refused) throw new Error('No tasks');
  const hear = await openListening(page, '/task/ae/approval/list/sections');
  await page.getByRole('button', { name: 'Adega' }).click();
  await press(page, 'Selecione itens');
  await press(page, 'Selecionar tudo');
  await press(page, 'Enviar para o assistente');
  await expect(page.getByText('3 produtos selecionados')).toBeVisible();
  await hear(() => sandbox.colleague.updateTask(changed, { stock: 77 }));
  await hear(() => sandbox.colleague.closeTask(gone));
  await expect(page.getByText('2 produtos selecionados')).toBeVisible();

  sandbox.mockResponse(UPDATE, { status: 500, when: ({ body }) => body.hash === refused.hash });
  await page.getByRole('textbox', { name: 'Observação' }).fill('Conferido');
  await confirm(page);
  await expect(page.getByText('Alguns pedidos não foram enviados para o assistente')).toBeVisible();
  // One question reads all tasks of the run. It names each SKU twice, as a number and as a text.
  const aboutMany = sandbox.received(QUERY).filter(({ body }) => body.query.sku?.$in.length > 2);
  expect(aboutMany).toHaveLength(1);
  const sent = sandbox.received(UPDATE).map(({ body }) => body);
  expect(new Set(sent.map(({ hash }) => hash))).toEqual(new Set([changed.hash, refused.hash]));
  expect(sent.find(({ hash }) => hash === changed.hash)).toMatchObject({
    stock: 77,
    internal_status: 'TO_ASSISTANT_TOMA',
  });
  expect(sent[0].history.at(-1).justification_action).toBe('Conferido');
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Vinho Rosé' })).toBeVisible();

  await press(page, 'Selecione itens');
  await page.getByRole('checkbox').click();
  await press(page, 'Enviar para o assistente');
  await hear(() => sandbox.colleague.closeTask(refused));
  await confirm(page);
  await expect(page.getByText('Outra pessoa já tratou esta tarefa')).toBeVisible();
  expect(sandbox.received(UPDATE)).toHaveLength(sent.length);
});
