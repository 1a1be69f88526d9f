import { expect, type Page, test } from '@sandbox/test';
import { button, choose, count, openSection, press, switchedOn, UPDATE, wine } from './screens';

test.use(switchedOn);

const TASKS = '/task/aea';
const APPROVALS = '/task/aea/approval';

const COUNTED = { type_user_action: 'STOCK_MANAGER', type_action: 'COUNTED' };
const HISTORY = [
  {
    ...COUNTED,
    date_action: '2026-01-02T12:00:00.000Z',
    userad_action: 'ALIRA',
    username_action: 'Anderson Lira',
    count_sales_hall: 3,
    count_deposit: 4,
    place: 'exchange',
  },
];

/** One step of a task: somebody counts its product or decides on the count. */
interface Step {
  name: string;
  /** The address of the page where the user finds the task. */
  list: string;
  /** The task before the step. */
  from: object;
  act(page: Page): Promise<void>;
  /** What is sent: the new entry of the task's history, and the task's new fields. */
  entry: object;
  task: object;
  /** What the user is told. */
  told: string;
}

const steps: Step[] = [
  {
    name: 'the stock manager counts, and says how and why',
    list: TASKS,
    from: { internal_status: 'TO_STOCK_MANAGER', origin: 'AEA' },
    async act(page) {
      await page.getByRole('radio', { name: 'Troca' }).click();
      await count(page, 'Salão de Vendas', '0');
      await count(page, 'Depósito', '12');
      await choose(page, 'Operação', '308 - Saida de estoque - Inv. Rotativo');
      await expect(button(page, 'Enviar')).toBeDisabled();
      await choose(page, 'Motivo', '82 - Inversao de Etiqueta');
      await press(page, 'Enviar');
      await expect(page.getByRole('dialog')).toContainText('Contagem total12 un');
      await press(page, 'Confirmar');
    },
    entry: {
      ...COUNTED,
      count_sales_hall: 0,
      count_deposit: 12,
      place: 'exchange',
      operation: '308 - Saida de estoque - Inv. Rotativo',
      justification_action: '82 - Inversao de Etiqueta',
    },
    task: { internal_status: 'TO_MANAGER_APPROVAL', state: 'PENDING' },
    told: 'Tarefa de ajuste de estoque atacado enviada para revisão',
  },
  {
    name: 'a request between branches takes two counts, and ends with them',
    list: TASKS,
    from: { internal_status: 'TO_STOCK_MANAGER', origin: 'SEF' },
    async act(page) {
      await count(page, 'Salão de Vendas', '1');
      await count(page, 'Depósito', '2');
      await press(page, 'Enviar');
      await expect(page.getByText('Deseja confirmar para finalizar a tarefa?')).toBeVisible();
      await press(page, 'Confirmar');
    },
    entry: { ...COUNTED, count_sales_hall: 1, count_deposit: 2 },
    task: { internal_status: 'ADJUSTED_NOT_NEED', state: 'COMPLETED' },
    told: 'Tarefa de ajuste de estoque atacado enviada para revisão',
  },
  {
    name: 'the stock manager discards negative stock',
    list: TASKS,
    from: { internal_status: 'TO_STOCK_MANAGER', origin: 'AEN' },
    async act(page) {
      await press(page, 'Descartar');
      await press(page, 'Confirmar');
    },
    entry: {
      type_user_action: 'STOCK_MANAGER',
      type_action: 'DISCARTED',
      justification_action: null,
    },
    task: { internal_status: 'DISCARTED', state: 'COMPLETED', user_ad_closed: 'EPACHECO' },
    told: 'A solicitação foi descartada.',
  },
  {
    name: 'the store manager gives a reason, after thinking of a rejection',
    list: APPROVALS,
    from: { internal_status: 'TO_MANAGER_APPROVAL', origin: 'AEA', history: HISTORY },
    async act(page) {
      await expect(page.getByText('Contagem Total', { exact: true })).toBeVisible();
      await press(page, 'Rejeitar');
      await page.getByLabel('Comentário').fill('Contagem errada');
      await press(page, 'Voltar');
      await press(page, 'Justificar');
      await expect(button(page, 'Confirmar')).toBeDisabled();
      await page.getByRole('radio', { name: 'NF Pendente' }).click();
      await press(page, 'Voltar');
      // The comment on a rejection and the reason of a justification are kept as one text.
      await press(page, 'Rejeitar');
      await expect(page.getByLabel('Comentário')).toHaveValue('NF Pendente');
      await press(page, 'Voltar');
      await press(page, 'Justificar');
      await press(page, 'Confirmar');
    },
    entry: {
      type_user_action: 'MANAGER',
      type_action: 'JUSTIFIED',
      justification_action: 'NF Pendente',
    },
    task: { internal_status: 'TO_STOCK_MANAGER_ADMIN', state: 'PENDING' },
    told: 'A solicitação enviada para o Gestor de estoque ADM',
  },
  {
    name: 'the stock manager ADM sends the adjustment to the ERP',
    list: APPROVALS,
    from: { internal_status: 'TO_STOCK_MANAGER_ADMIN', origin: 'AEA', history: HISTORY },
    async act(page) {
      await press(page, 'Enviar Consinco');
      await expect(page.getByText('Deseja confirmar o envio ao Consinco')).toBeVisible();
      await press(page, 'Confirmar');
    },
    entry: {
      type_user_action: 'STOCK_MANAGER_ADMIN',
      type_action: 'APPROVED',
      justification_action: null,
    },
    task: {
      internal_status: 'TO_UPDATE_ERP',
      state: 'COMPLETED',
      user_closed: 'Everton Pacheco',
      user_ad_closed: 'EPACHECO',
    },
    told: 'O ajuste de estoque foi enviado com sucesso',
  },
  {
    name: 'the stock manager ADM asks for another count',
    list: APPROVALS,
    from: { internal_status: 'TO_STOCK_MANAGER_ADMIN', origin: 'AEA', history: HISTORY },
    async act(page) {
      await press(page, 'Solicitar recontagem');
      await page.getByLabel('Comentário').fill('Faltou a ponta');
      await press(page, 'Confirmar');
    },
    entry: { type_action: 'RETURNED', justification_action: 'Faltou a ponta' },
    task: { internal_status: 'TO_STOCK_MANAGER', state: 'PENDING' },
    told: 'Foi solicitado a recontagem',
  },
];

for (const { name, list, from, act, entry, task, told } of steps) {
  test(name, async ({ page, sandbox }) => {
    const { hash, ean } = sandbox.colleague.createTask('aea', { ...wine, ...from });
    const { origin } = from as { origin: string };
    await openSection(page, list, origin);
    await press(page, /^Vinho Tinto/);
    await expect(page.getByText('Estoque Atual')).toBeVisible();
    await act(page);
    await expect(page.getByText(told)).toBeVisible();
    await expect(page.getByRole('heading', { name: 'ADEGA' })).toBeVisible();
    const [sent] = sandbox.received(UPDATE);
    expect(sent?.body).toMatchObject({ ...task, hash, ean });
    expect(sent?.body.history.at(-1)).toMatchObject({ ...entry, userad_action: 'EPACHECO' });
  });
}

test('an approval isn’t sent if a colleague takes the task a step further while the dialog is open', async ({
  page,
  sandbox,
}) => {
  const task = sandbox.colleague.createTask('aea', {
    ...wine,
    origin: 'AEA',
    internal_status: 'TO_MANAGER_APPROVAL',
    history: HISTORY,
  });
  await openSection(page, APPROVALS);
  await press(page, /^Vinho Tinto/);
  await press(page, 'Enviar Gestor de Estoque ADM');
  sandbox.colleague.updateTask(task, { internal_status: 'TO_STOCK_MANAGER_ADMIN' });
  await expect(page.getByText('Enviar Consinco')).toBeVisible();
  await press(page, 'Confirmar');
  await expect(page.getByText('Outra pessoa já tratou esta tarefa.')).toBeVisible();
  expect(sandbox.received(UPDATE)).toEqual([]);
});

test('a count is sent with the stock of its own product, even if another product loads last', async ({
  page,
  sandbox,
}) => {
  const toCount = { ...wine, origin: 'SEF', internal_status: 'TO_STOCK_MANAGER' };
  const slow = sandbox.colleague.createTask('aea', { ...toCount, product_name: 'VINHO LENTO' });
  const task = sandbox.colleague.createTask('aea', toCount);
  sandbox.mockResponse('POST /find/one', {
    transform: (product) => ({
      ...product,
      stockInventory: String(product.ean) === slow.ean ? '999' : '5',
    }),
  });
  const held = sandbox.holdResponse('POST /find/one', ({ body }) => String(body.ean) === slow.ean);
  await openSection(page, TASKS, 'SEF');
  await press(page, /^Vinho Lento/);
  await held.arrived();
  await press(page, 'Tela anterior');
  await press(page, /^Vinho Tinto/);
  await expect(page.getByText('Estoque Atual')).toBeVisible();
  held.release();
  await count(page, 'Salão de Vendas', '1');
  await count(page, 'Depósito', '2');
  await press(page, 'Enviar');
  await press(page, 'Confirmar');
  await expect(page.getByText('enviada para revisão')).toBeVisible();
  expect(sandbox.received(UPDATE)[0]?.body).toMatchObject({
    hash: task.hash,
    stock_freezed: 5,
  });
});

test('when the product couldn’t be loaded, the user can try again, and the typed count stays', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('aea', {
    ...wine,
    origin: 'SEF',
    internal_status: 'TO_STOCK_MANAGER',
  });
  let isDown = true;
  sandbox.mockResponse('POST /find/one', { status: 500, when: () => isDown });
  await openSection(page, TASKS, 'SEF');
  await press(page, /^Vinho Tinto/);
  await count(page, 'Salão de Vendas', '7');
  await count(page, 'Depósito', '2');
  await expect(button(page, 'Tentar novamente')).toBeVisible();
  await press(page, 'Enviar');
  await press(page, 'Confirmar');
  await expect(page.getByText('ainda não foi carregado. Nada foi enviado.')).toBeVisible();
  /** How far the form is below the first row of the page. */
  const placeOfForm = async () => {
    const form = await page.getByRole('group', { name: 'Salão de Vendas' }).boundingBox();
    const top = await page.getByText('Origem da tarefa').boundingBox();
    return (form?.y ?? 0) - (top?.y ?? 0);
  };
  const before = await placeOfForm();
  isDown = false;
  await press(page, 'Tentar novamente');
  await expect(page.getByText('Estoque Atual', { exact: true })).toBeVisible();
  expect(await placeOfForm()).toBeCloseTo(before);
  await expect(button(page, 'Tentar novamente')).toBeHidden();
  await press(page, 'Enviar');
  await press(page, 'Confirmar');
  await expect(page.getByText('enviada para revisão')).toBeVisible();
  expect(sandbox.received(UPDATE)[0]?.body.history.at(-1)).toMatchObject({
    count_sales_hall: 7,
    count_deposit: 2,
  });
});
