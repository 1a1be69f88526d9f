import { expect, type Page, sleepUntil, test } from '@sandbox/test';
import { button, count, press, QUERY, switchedOn, UPDATE, wine } from './screens';

test.use(switchedOn);

/** A product with negative stock, of which nobody has made a task. */
const NEGATIVE = {
  ...wine,
  origin: 'AEN',
  category: 'tool',
  state: 'IS_TOOL',
  internal_status: 'AWAIT_DECISION',
  history: [],
  stock: -4,
} as const;

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

async function openNegative(page: Page) {
  await page.goto('/task/aea/tool');
  await tab(page, 'Estoque Negativo').click();
}

/** Picks today as the first day and the end of the month as the last. */
async function pickDays(page: Page) {
  await press(page, /^dd \/ mm/);
  const days = page.getByRole('gridcell').getByRole('button', { disabled: false });
  await days.first().click();
  await days.last().click();
  await page.getByRole('dialog').last().getByRole('button', { name: 'Confirmar' }).click();
}

test('a product with negative stock becomes a task for the days that the user picks', async ({
  page,
  sandbox,
}) => {
  const item = sandbox.colleague.createTask('aea', NEGATIVE);
  sandbox.colleague.createTask('aea', { ...NEGATIVE, product_name: 'VINHO BRANCO' });
  await openNegative(page);
  await press(page, /^Vinho Branco/);
  await expect(button(page, 'Confirmar')).toBeDisabled();
  await press(page, 'Voltar');
  await expect(button(page, 'Criar tarefas (1 produto)')).toBeVisible();
  // A second tap takes the product out of the choice, and leaves nothing to confirm.
  await press(page, /^Vinho Branco/);
  await pickDays(page);
  await expect(button(page, 'Confirmar')).toBeDisabled();
  await press(page, 'Voltar');
  await press(page, /^Vinho Tinto/);
  await expect(page.getByText('criar essa tarefa?')).toBeVisible();
  await press(page, 'Confirmar');
  await expect(page.getByText('A tarefa foi criada com sucesso.')).toBeVisible();
  await expect(page.getByText('Vinho Tinto')).toBeHidden();
  // The store's day: its clock is three hours behind UTC.
  const today = new Date(Date.now() - 3 * 3_600_000).toISOString().slice(0, 10);
  expect(sandbox.received(UPDATE)[0]?.body).toMatchObject({
    hash: item.hash,
    category: 'task',
    state: 'PENDING',
    internal_status: 'TO_STOCK_MANAGER',
    start_at: `${today}T00:00:00.000Z`,
    history: [{ type_action: 'STARTED', userad_action: 'EPACHECO' }],
  });
});

test('a task that a colleague has created meanwhile stays as it is', async ({ page, sandbox }) => {
  const [free, taken] = ['TINTO', 'BRANCO'].map((name) =>
    sandbox.colleague.createTask('aea', { ...NEGATIVE, product_name: `VINHO ${name}` }),
  );
  if (!free || !taken) throw new Error('No items');
  await openNegative(page);
  await press(page, 'Selecione itens');
  for (const name of ['Tinto', 'Branco']) await press(page, new RegExp(`^Vinho ${name}`));
  await press(page, 'Criar tarefas (2 produtos)');
  sandbox.colleague.updateTask(taken, {
    category: 'task',
    state: 'PENDING',
    internal_status: 'TO_MANAGER_APPROVAL',
  });
  await pickDays(page);
  await press(page, 'Confirmar');
  await expect(page.getByText('Outra pessoa já tratou: Vinho Branco.')).toBeVisible();
  await expect(button(page, /^Vinho Branco/)).toBeHidden();
  expect(sandbox.received(UPDATE).map(({ body }) => body.hash)).toEqual([free.hash]);
  await tab(page, 'Minhas Contagens').click();
  await expect(button(page, 'Cancelar')).toBeHidden();
});

test('a task that a colleague creates while many others are being sent stays as it is', async ({
  page,
  sandbox,
}) => {
  // One more than the app sends at the same time.
  const items = Array.from({ length: 7 }, () => sandbox.colleague.createTask('aea', NEGATIVE));
  await openNegative(page);
  await press(page, 'Selecione itens');
  await press(page, 'Selecionar tudo');
  await press(page, /^Criar tarefas/);
  await pickDays(page);
  const sent = sandbox.holdResponse(UPDATE);
  await press(page, 'Confirmar');
  await sent.arrived(6);
  const isSent = ({ hash }: { hash: string }) =>
    sent.requests.some(({ body }) => body.hash === hash);
  const unsent = items.find((item) => !isSent(item));
  if (!unsent) throw new Error('All were sent');
  sandbox.colleague.updateTask(unsent, { category: 'task', state: 'PENDING' });
  sent.release();
  await expect(page.getByText('Outra pessoa já tratou: Vinho Tinto.')).toBeVisible();
  const updated = sandbox.received(UPDATE).map(({ body }) => body.hash);
  expect(updated).not.toContain(unsent.hash);
});

test('a product can be counted again until somebody has decided on its count', async ({
  page,
  sandbox,
}) => {
  const counted = {
    type_action: 'COUNTED',
    type_user_action: 'STOCK_MANAGER',
    userad_action: 'EPACHECO',
    date_action: '2026-01-02T12:00:00.000Z',
  };
  const own = {
    ...wine,
    origin: 'SEF',
    internal_status: 'TO_MANAGER_APPROVAL',
    history: [counted],
  };
  const task = sandbox.colleague.createTask('aea', own);
  sandbox.grant('wholesale', 'TASK_AEA_GENERAL');
  const countAgain = async () => {
    await press(page, /^Vinho Tinto/);
    await expect(page.getByText('Estoque Atual')).toBeVisible();
    await count(page, 'Salão de Vendas', '1');
    await count(page, 'Depósito', '2');
  };
  // No count is sent without the stock. Opening the task again loads the product again.
  const heal = sandbox.mockResponse('POST /find/one', { status: 500 });
  await page.goto('/task/aea/tool');
  await press(page, /^Vinho Tinto/);
  await expect(page.getByText(/^Houve um problema ao consultar na origem/)).toBeVisible();
  heal();
  await press(page, 'Tela anterior');
  await countAgain();
  await press(page, 'Enviar');
  sandbox.colleague.updateTask(task, { internal_status: 'TO_STOCK_MANAGER_ADMIN' });
  await press(page, 'Confirmar');
  await expect(page.getByText('Outra pessoa já tratou esta tarefa.')).toBeVisible();
  expect(sandbox.received(UPDATE)).toEqual([]);
});

test('a list that could not be loaded isn’t shown as empty, and comes with the network', async ({
  page,
  sandbox,
}) => {
  // Only the tool asks for so many tasks at once.
  const isTool = ({ body }: { body: { limit?: number } }) => body.limit === 5000;
  const heal = sandbox.mockResponse(QUERY, { status: 500, when: isTool });
  const slow = sandbox.holdResponse(QUERY, isTool);
  await page.goto('/task/aea/tool');
  await expect(page.getByText('Carregando...')).toBeVisible();
  slow.release();
  await expect(page.getByText('Erro ao carregar tarefas')).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();
  await expect(tab(page, 'Minhas Contagens')).toContainText('0');
  heal();
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await expect(page.getByRole('listitem').first()).toBeVisible();
});

test.describe('in the evening', () => {
  test.use({ now: '2026-03-02T19:00:00-03:00' });

  test('a task that stays open over night shows in the morning what has changed', async ({
    page,
    sandbox,
  }) => {
    const counted = { type_action: 'COUNTED', userad_action: 'EPACHECO' };
    const own = { ...wine, origin: 'SEF', internal_status: 'TO_STOCK_MANAGER', history: [counted] };
    const task = sandbox.colleague.createTask('aea', own);
    await page.goto('/task/aea/tool');
    await press(page, /^Vinho Tinto/);
    await expect(page.getByText('Lista de teste')).toBeVisible();
    sandbox.colleague.updateTask(task, { list_name: 'Inventário de março' });
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await expect(page.getByText('Inventário de março')).toBeVisible();
  });
});
