import type { Sandbox } from '@sandbox';
import { expect, type Page, sleepUntil, test, waitForIdle } from '@sandbox/test';
import {
  button,
  COMPLETE,
  clickButton,
  closed,
  FIND_PRODUCT,
  INJECT,
  ours,
  steps,
} from '../../task-kind/tests/shelf-alert';

test.use({ platform: 'android' });

const MARK = 'POST /v1/manage/update';
const UPLOAD = 'POST /v2/upload';
const ADDRESS = 'POST /v2/download';
const TOOLS = 'POST /v1/fetch/tasks/query';
const DONE = 'O alerta foi tratado com sucesso.';

const answer = (page: Page, question: string, given: 'Sim' | 'Não') =>
  page.getByRole('group', { name: question }).getByRole('button', { name: given }).click();

async function takePhoto(page: Page) {
  await clickButton(page, 'Tirar foto');
  // The camera takes the place of the page. Its own button has the same name.
  await expect(page.getByRole('region', { name: /foto/ })).toBeHidden();
  await clickButton(page, 'Tirar foto');
  await clickButton(page, 'Confirmar');
}

/** Says what was done. The app asks for that when no other task follows from the answers. */
async function tellAction(page: Page) {
  await clickButton(page, 'Informar ação e finalizar');
  await page.getByRole('textbox', { name: 'Outra ação' }).fill('Levado à ponta');
}

async function openOurs(page: Page, place = '/task/lp', name = 'Vinho Tinto') {
  await page.goto(`${place}/list/sections`);
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name }).click();
}

const unseen = { ...ours, product: 'tillPriceDiffers', internal_status: 'NOT_VIEWED' } as const;
/** How often the app has asked for the products that may still go on clearance: the tool lists them, too. */
const asksForTools = (sandbox: Sandbox) =>
  sandbox.received(TOOLS).filter(({ body }) => body.query.state === 'IS_TOOL').length;

test('a task is closed with a photo and the follow-ups of its answers, once it is marked as seen', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('lp', { ...unseen, product_name: 'VINHO BRANCO' });
  const { ean } = sandbox.colleague.createTask('lp', { ...unseen, is_repeated: true });
  const mark = sandbox.holdResponse(MARK);
  await openOurs(page, '/task/lp', 'Vinho Branco');
  await mark.arrived();
  await clickButton(page, 'Tela anterior');
  const product = sandbox.holdResponse(FIND_PRODUCT);
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await mark.arrived(2);
  await answer(page, 'A etiqueta está correta', 'Não');
  await answer(page, 'O item está na gôndola', 'Sim');
  await answer(page, 'O estoque está correto', 'Não');
  await expect(button(page, 'Finalizar')).toBeDisabled();
  await takePhoto(page);
  await clickButton(page, 'Finalizar');
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('serão criados as tarefas abaixoAjuste de EstoqueEmissão');
  await expect(button(page, 'Sim, confirmar')).toBeDisabled();
  await dialog.getByRole('textbox').fill('12');
  await clickButton(page, 'Sim, confirmar');
  await expect(page.getByText('Enviando...')).toBeVisible();
  product.release(); // the label tells what the tills charge for it
  expect(steps(sandbox)).toBe('update update');
  // Only the mark of this task is waited for, not that of the other.
  mark.releaseOne(1);
  await expect(page.getByText(DONE)).toBeVisible();
  await expect(page.getByText('1 item por resolver')).toBeVisible();

  // Both tasks are marked; a stock adjustment ("ae") and a label ("ee") are raised; then the task is closed.
  expect(steps(sandbox)).toBe('update update ae ee complete');
  for (const { body } of sandbox.received(INJECT)) expect(body).toMatchObject({ origin: 'LP' });
  expect(sandbox.received(INJECT)[1]?.body.old_price).toBeGreaterThan(0);
  const { filename } = sandbox.received(UPLOAD)[0]?.body ?? {};
  expect(filename).toMatch(new RegExp(`^${ean}_`));
  expect(closed(sandbox)).toMatchObject({
    internal_status: 'COMPLETED',
    shelf_qty: 12,
    product_was_gondola: true,
    create_ae_task: true,
    create_rg_task: false,
    create_ee_task: true,
    picture: expect.stringContaining(filename),
  });
});

test.describe('in a store that gets no labels out of an alert', () => {
  test.use({ store: 'B070' });
  test('the user changes a wrong label by hand, and the dialog promises no task for it', async ({
    page,
    sandbox,
  }) => {
    sandbox.person('manager').defaultStore = 'B070';
    sandbox.colleague.createTask('lp', { ...unseen, store: 'B070', is_repeated: false });
    await openOurs(page);
    await answer(page, 'A etiqueta está correta', 'Não');
    await answer(page, 'O estoque está correto', 'Não');
    await takePhoto(page);
    await clickButton(page, 'Finalizar');
    await expect(page.getByRole('dialog')).toContainText(
      'criado o alerta abaixoAjuste de EstoqueÉ necessário trocar a etiqueta de preço',
    );
    await clickButton(page, 'Sim, confirmar');
    await expect(page.getByText(DONE)).toBeVisible();
    expect(steps(sandbox)).toBe('update ae complete');
  });
});

test('without a live connection, a look at a task that a colleague has closed does not open it again', async ({
  page,
  sandbox,
}) => {
  sandbox.socket.refuseConnections();
  const task = sandbox.colleague.createTask('lp', { ...unseen, is_repeated: false });
  await page.goto('/task/lp/list/sections');
  const section = page.getByRole('button', { name: 'Adega' });
  await expect(section).toBeVisible();
  // Opening the section loads the tasks anew. Without this answer that never ends, and the list keeps the task.
  sandbox.mockResponse('POST /v1/fetch/tasks/aggregation', { failure: 'no response' });
  await section.click();
  const row = page.getByRole('button', { name: 'Vinho Tinto' });
  await expect(row).toBeVisible();
  sandbox.colleague.closeTask(task, { reason: 'Vendido' });
  await row.click();
  await takePhoto(page);
  await tellAction(page);
  await clickButton(page, 'Finalizar');
  await expect(page.getByText('Outra pessoa já tratou esta tarefa.')).toBeVisible();
  expect(steps(sandbox)).toBe('');
  expect(sandbox.tasks({ hash: task.hash })[0]).toMatchObject({ reason: 'Vendido' });
});

test('a photo that may have gone out with the answer isn’t deleted when the user takes another one', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('lp', { ...unseen, is_repeated: false });
  await openOurs(page);
  await takePhoto(page);
  await tellAction(page);
  sandbox.mockResponse(COMPLETE, { status: 504 });
  await clickButton(page, 'Finalizar');
  await expect(page.getByText('Não foi possível tratar o alerta.')).toBeVisible();
  await takePhoto(page);
  await expect(button(page, 'Informar ação e finalizar')).toBeEnabled();
  await clickButton(page, 'Remover');
  // No answer went out with the second photo, so that one is deleted.
  await expect.poll(() => sandbox.received('POST /v2/delete').length).toBe(1);
  const [, second] = sandbox.received(UPLOAD).map(({ body }) => body.filename);
  expect(sandbox.received('POST /v2/delete')[0]?.body.filename).toContain(second);
});

test('a photo whose address can’t be had is dropped, and the task waits for another one', async ({
  page,
  sandbox,
}) => {
  const finish = button(page, 'Informar ação e finalizar');
  const failure = page.getByText('Não foi possível buscar a foto. Tente novamente.');
  sandbox.colleague.createTask('lp', { ...unseen, is_repeated: false });
  sandbox.mockResponse(ADDRESS, { status: 500, times: 1 });
  await openOurs(page);
  await takePhoto(page);
  await expect(failure).toBeVisible();
  await expect(button(page, 'Remover')).toBeHidden();
  await expect(finish).toBeDisabled();
  await takePhoto(page);
  await expect(finish).toBeEnabled();

  sandbox.mockResponse(ADDRESS, { status: 500, times: 1 });
  await openOurs(page);
  await expect(failure).toBeVisible();
  await expect(finish).toBeDisabled();
  await takePhoto(page);
  await tellAction(page);
  await clickButton(page, 'Finalizar');
  await expect(page.getByText(DONE)).toBeVisible();
  const { filename } = sandbox.received(UPLOAD).at(-1)?.body ?? {};
  expect(closed(sandbox)).toMatchObject({
    picture: expect.stringMatching(new RegExp(`^http.*${filename}`)),
  });
});

test('after a restart, the answers, the photo and the text are there, and the task is closed with them', async ({
  page,
  sandbox,
}) => {
  const isStockRight = page
    .getByRole('group', { name: 'O estoque está correto?' })
    .getByRole('button', { name: 'Sim' });
  sandbox.colleague.createTask('lp', { ...unseen, is_repeated: false });
  await openOurs(page);
  await isStockRight.click();
  await takePhoto(page);
  await tellAction(page);

  sandbox.mockResponse(COMPLETE, { status: 500, times: 1 });
  await openOurs(page);
  await expect(isStockRight).toHaveAttribute('aria-pressed', 'true');
  for (const outcome of ['Não foi possível tratar o alerta.', DONE]) {
    await clickButton(page, 'Informar ação e finalizar');
    await clickButton(page, 'Finalizar');
    await expect(page.getByText(outcome)).toBeVisible();
  }
  expect(sandbox.received(UPLOAD)).toHaveLength(1);
  expect(sandbox.received(MARK)).toHaveLength(1);
  expect(closed(sandbox)).toMatchObject({ justification: 'Levado à ponta', reason: 'Outro ação' });
  expect(closed(sandbox)).not.toHaveProperty('shelf_qty');
});

test('a photo that was still on its way when the app ended is sent by the next start', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('lp', { ...unseen, is_repeated: false });
  await openOurs(page);
  const late = sandbox.holdResponse(UPLOAD);
  await takePhoto(page);
  await late.arrived();
  await expect(button(page, 'Informar ação e finalizar')).toBeDisabled();
  await openOurs(page);
  late.release();
  await tellAction(page);
  await clickButton(page, 'Finalizar');
  await expect(page.getByText(DONE)).toBeVisible();
  const { filename } = sandbox.received(UPLOAD).at(-1)?.body ?? {};
  expect(closed(sandbox)).toMatchObject({ picture: expect.stringContaining(filename) });
});

test('the first photo stays when the second can’t be stored, even after a restart', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('lp', { ...unseen, is_repeated: false });
  await openOurs(page);
  await takePhoto(page);
  await expect(button(page, 'Informar ação e finalizar')).toBeEnabled();
  const { filename } = sandbox.received(UPLOAD).at(-1)?.body ?? {};
  const late = sandbox.holdResponse(UPLOAD);
  await takePhoto(page);
  await late.arrived();
  sandbox.mockResponse(UPLOAD, { status: 500 });
  await openOurs(page);
  late.release();
  await expect(page.getByText('Não foi possível salvar a foto.')).toBeVisible();
  const photo = page.getByRole('img', { name: 'Foto' });
  await expect(photo).toHaveAttribute('src', new RegExp(filename));
  await tellAction(page);
  await clickButton(page, 'Finalizar');
  await expect(page.getByText(DONE)).toBeVisible();
  expect(closed(sandbox)).toMatchObject({ picture: expect.stringContaining(filename) });
});

test('the tool lists what may still go on clearance, also after it failed to load', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('lp', {
    ...unseen,
    category: 'tool',
    state: 'IS_TOOL',
    origin: 'LP',
  });
  sandbox.mockResponse(TOOLS, {
    status: 500,
    times: 1,
    when: ({ body }) => body.query.state === 'IS_TOOL',
  });
  await page.goto('/task/lp/tools/list/sections');
  await expect(page.getByText('Erro ao pesquisar lista de produtos.')).toBeVisible();
  await page.reload();
  await page.getByRole('button', { name: 'Adega' }).click();
  await expect(page.getByText('Gestão de Produtos')).toBeVisible();
  await expect(page.getByText('Expira hoje')).toBeHidden();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await expect(page.getByRole('banner').getByText('Gestão', { exact: true })).toBeVisible();
  await clickButton(page, 'Tela anterior');
  await expect(page).toHaveURL(/tools\/list\/products$/);
  await expect(page.getByText('Visualizado', { exact: true })).toBeVisible();
  expect(asksForTools(sandbox)).toBe(2);
});

test('the tool lists the open tasks at once, and the products that are not yet one as soon as they come', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('lp', { ...unseen, section: 'PADARIA' });
  sandbox.colleague.createTask('lp', { ...unseen, category: 'tool', state: 'IS_TOOL' });
  const rest = sandbox.holdResponse(TOOLS, ({ body }) => body.query.state === 'IS_TOOL');
  await page.goto('/task/lp/tools/list/sections');
  await rest.arrived();
  await expect(page.getByRole('button', { name: 'Padaria' })).toBeVisible();
  const section = page.getByRole('button', { name: 'Adega' });
  await expect(section).toBeHidden();
  rest.release();
  await expect(section).toBeVisible();
});

test('the tool’s list comes back by itself when the live connection was lost', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('lp', { ...unseen, category: 'tool', state: 'IS_TOOL' });
  const lines: { close(): Promise<void> }[] = [];
  await page.routeWebSocket(/socket/, (line) => {
    line.connectToServer();
    lines.push(line);
  });
  await page.goto('/task/lp/tools/list/sections');
  const section = page.getByRole('button', { name: 'Adega' });
  await expect(section).toBeVisible();
  for (const line of lines) await line.close();
  await expect.poll(() => asksForTools(sandbox), { timeout: 20_000 }).toBe(2);
  await expect(section).toBeVisible();
});

test.describe('in the evening', () => {
  test.use({ now: '2026-03-02T19:00:00-03:00' });

  test('a tool’s list that can’t be refreshed in the morning stays as it is, without an error', async ({
    page,
    sandbox,
  }) => {
    await page.goto('/task/lp/tools/list/sections');
    const first = page.getByRole('listitem').first();
    await expect(first).toBeVisible();
    sandbox.mockResponse(TOOLS, {
      status: 503,
      when: ({ body }) => body.query.state === 'IS_TOOL',
    });
    const before = asksForTools(sandbox);
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await expect.poll(() => asksForTools(sandbox)).toBeGreaterThan(before);
    await waitForIdle(page, sandbox);
    expect(await page.getByText('Erro ao pesquisar lista de produtos.').count()).toBe(0);
    await expect(first).toBeVisible();
  });
});
