import type { Sandbox } from '@sandbox';
import { button, clickButton, expect, goOfflineBriefly, type Page, test } from '@sandbox/test';

const QUERY = 'POST /v1/fetch/tasks/query';
const ERP = 'POST /v1/minimum-stock/create';
const INJECT = 'POST /v1/inject/aem';

const DAY = 24 * 60 * 60_000;
const ago = (days: number) => new Date(Date.now() - days * DAY);

/** What sets a test's own requests apart from the seed's. */
const wine = {
  product_name: 'Vinho Tinto',
  ean: '7890001112223',
  unit: 'UN',
  weight_variable: false,
  minimum_stock_current: '12',
  minimum_stock_proposed: '36',
  packing_qtdy: '12',
  purchase_unit: 'CX',
  forecast_value: '28',
  stock: 3,
};

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const search = (page: Page, text: string) => page.getByPlaceholder('Pesquisar').fill(text);
/** A line of the facts: its name, then its value. */
const fact = (page: Page, name: string) =>
  page.getByRole('definition').and(page.locator(`dt:text-is("${name}") + dd`));

/** How many open requests the store has. A test counts them first, to see later that the list has one more. */
const openRequests = (sandbox: Sandbox) =>
  sandbox.tasks({ type: 'aem', store: 'B031', state: 'PENDING' }).length;

async function openForm(page: Page, code: string | number, type = 'EAN'): Promise<void> {
  await page.goto('/task/aem');
  await scanForForm(page, code, type);
}

async function scanForForm(page: Page, code: string | number, type = 'EAN'): Promise<void> {
  await clickButton(page, 'Criar solicitação');
  await page.getByPlaceholder(`Digite o código ${type}`).fill(String(code));
  await clickButton(page, 'Buscar');
  await expect(page.getByLabel('Mínimo Novo')).toBeVisible();
}

test('the list has a tab for each outcome, and the tabs count what a search finds', async ({
  page,
  sandbox,
}) => {
  // The list has open requests of the last 30 days, and closed ones of the last 7.
  const closed = { ...wine, state: 'COMPLETED' };
  sandbox.colleague.createTask('aem', { ...wine, created_at: ago(20), stock: 0 });
  sandbox.colleague.createTask('aem', {
    ...wine,
    product_name: 'Vinho Velho',
    created_at: ago(31),
  });
  sandbox.colleague.createTask('aem', {
    ...closed,
    internal_status: 'REJECTED',
    created_at: ago(3),
  });
  sandbox.colleague.createTask('aem', {
    ...closed,
    internal_status: 'COMPLETED',
    created_at: ago(8),
  });
  await page.goto('/task/aem');
  await search(page, 'VINHO');
  await expect(tab(page, 'Aberto')).toContainText('1');
  await expect(tab(page, 'Ajustado')).toContainText('0');
  await expect(tab(page, 'Rejeitado')).toContainText('1');
  const row = page.getByRole('listitem');
  await expect(row).toContainText('Quantidade 36 UN');
  await expect(row).toContainText('Sem estoque');
  await tab(page, 'Ajustado').click();
  await expect(page.getByText('Exibindo dados dos últimos 7 dias.')).toBeVisible();
  await expect(page.getByText('O termo pesquisado não foi encontrado')).toBeVisible();
  await tab(page, 'Rejeitado').click();
  await search(page, '0001112');
  await expect(row).toHaveCount(1);
});

test('a list that could not be loaded isn’t shown as empty, and comes with the network', async ({
  page,
  sandbox,
}) => {
  const heal = sandbox.mockResponse(QUERY, {
    status: 500,
    when: ({ body }) => body.query.$or?.[0].type === 'aem',
  });
  await page.goto('/task/aem');
  await expect(page.getByText('Erro ao buscar solicitações, tente novamente.')).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();
  heal();
  // The network is back while the scanner lies on top.
  await clickButton(page, 'Criar solicitação');
  await expect(page.getByPlaceholder('Digite o código EAN')).toBeVisible();
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await clickButton(page, 'Tela anterior');
  await expect(page.getByRole('listitem').first()).toBeVisible();

  await page.getByRole('listitem').first().getByRole('button').first().click();
  await expect(page.getByText('Solicitação de Ajuste de Estoque')).toBeVisible();
  sandbox.mockResponse(QUERY, { status: 500 });
  await clickButton(page, 'Tela anterior');
  await expect(page.getByText('Erro ao buscar solicitações, tente novamente.')).toBeVisible();
  await expect(page.getByRole('listitem').first()).toBeVisible();
});

test('a store asks for another minimum, and says why', async ({ page, sandbox }) => {
  const before = openRequests(sandbox);
  const { ean, sku } = sandbox.product('plain');
  sandbox.mockResponse('POST /find/one', {
    transform: (product) => ({
      ...product,
      actualMinimum: '12',
      forecastValue: '28',
      packingQuantity: '12',
      purchaseUnit: 'CX',
      stockInventory: '3',
      averageMonthDailySale: '1.857',
    }),
  });
  await openForm(page, ean ?? '');
  const field = page.getByLabel('Mínimo Novo');
  await expect(fact(page, 'DDE Atual')).toHaveText('3');
  await expect(fact(page, 'DDE Sugerido')).toHaveText('3');
  await expect(fact(page, 'Vendas Diárias')).toHaveText('1,857');
  await expect(fact(page, 'Ruptura')).toHaveText('Sim');
  await expect(button(page, 'Criar Solicitação')).toBeDisabled();
  await field.fill('123456');
  await field.press('End');
  await field.press('7');
  await expect(field).toHaveValue('123456');
  await field.fill('');
  await field.pressSequentially('1.200');
  await expect(page.getByText('100 CX', { exact: true })).toBeVisible();
  await field.fill('2,5');
  await expect(field).toHaveValue('2');
  await field.pressSequentially('5');
  await expect(page.getByText('3 CX', { exact: true })).toBeVisible();
  await expect(page.getByText('Novo mínimo será de 36 UN.')).toBeVisible();
  await expect(fact(page, 'DDE Sugerido')).toHaveText('6');

  await clickButton(page, 'Observação (opcional)');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('radio', { name: 'Outro' }).click();
  await dialog.getByRole('textbox').fill('Feir');
  await expect(dialog.getByRole('button', { name: 'Criar Solicitação' })).toBeDisabled();
  await dialog.getByRole('textbox').fill('Feira');
  await dialog.getByRole('button', { name: 'Criar Solicitação' }).click();
  await clickButton(page, 'Confirmar');
  await expect(page.getByText('enviada com sucesso para a equipe KYLTO')).toBeVisible();
  await expect(tab(page, 'Aberto')).toContainText(String(before + 1));

  expect(sandbox.received(ERP)[0]?.body).toEqual({
    actualMinimum: '12',
    newMinimum: '25',
    sku: String(sku).padStart(18, '0'),
    ean: String(ean),
    store: 'B031',
    observation: 'Outro',
  });
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({
    origin: 'AEM',
    minimum_stock_proposed: '36',
    dde_actual: '3',
    reason: 'Outro',
    justification: 'Feira',
  });
});

test('a request that fails keeps what was typed, and both calls are made again at the next try', async ({
  page,
  sandbox,
}) => {
  const { sku } = sandbox.product('withoutEan');
  const send = async () => {
    await clickButton(page, 'Criar Solicitação');
    await clickButton(page, 'Confirmar');
  };
  sandbox.mockResponse(ERP, { status: 504, times: 1, isProcessed: true });
  await openForm(page, sku, 'SKU');
  await page.getByLabel('Mínimo Novo').fill('25');
  await send();
  await expect(page.getByText('Não foi possível criar a solicitação no ERP.')).toBeVisible();
  expect(sandbox.received(INJECT)).toEqual([]);

  // Once the phone is online again, the app checks the user's rights and refreshes its pages.
  const checked = page.waitForResponse(/permission/);
  await goOfflineBriefly(page);
  await checked;
  await expect(page.getByLabel('Mínimo Novo')).toHaveValue('25');

  await openForm(page, sku, 'SKU');
  await expect(page.getByLabel('Mínimo Novo')).toHaveValue('25');
  sandbox.mockResponse(INJECT, { status: 504, times: 1, isProcessed: true });
  await send();
  await expect(page.getByText('Não foi possível criar a solicitação. Tente')).toBeVisible();
  await clickButton(page, 'Dispensar');

  const refusal = page.waitForResponse(/inject/);
  await send();
  await refusal;
  const refusedAt = Date.now();
  await expect(page.getByText('Já há uma solicitação criado para este produto.')).toBeVisible();
  expect(Date.now() - refusedAt).toBeGreaterThan(2_500);
  await expect(page.getByLabel('Mínimo Novo')).toHaveValue('25');
  expect(sandbox.received(ERP)).toHaveLength(3);
  expect(sandbox.received(INJECT)[1]?.body).toMatchObject({ ean: '', sku: String(sku) });
});

test('a request that the service takes without an answer counts as made, and is seen in the list', async ({
  page,
  sandbox,
}) => {
  const before = openRequests(sandbox);
  await page.goto('/task/aem');
  await search(page, 'VINHO');
  await tab(page, 'Rejeitado').click();
  await scanForForm(page, sandbox.product('plain').ean ?? '');
  await page.getByLabel('Mínimo Novo').pressSequentially('25');
  sandbox.mockResponse(INJECT, { body: '', isProcessed: true });
  await clickButton(page, 'Criar Solicitação');
  await clickButton(page, 'Confirmar');
  await expect(page.getByText('enviada com sucesso para a equipe KYLTO')).toBeVisible();
  // The list was left with a search and a tab that would hide the new request.
  await expect(page.getByRole('tab', { selected: true })).toContainText('Aberto');
  await expect(tab(page, 'Aberto')).toContainText(String(before + 1));
});

test.describe('on the smallest phone', () => {
  test.use({ viewport: { width: 320, height: 640 } });

  test('six digits of a new minimum can be read', async ({ page, sandbox }) => {
    await openForm(page, sandbox.product('plain').ean ?? '');
    const field = page.getByLabel('Mínimo Novo');
    await field.pressSequentially('888888');
    const isCut = () => field.evaluate((it) => it.scrollWidth > it.clientWidth);
    expect(await isCut()).toBe(false);
  });
});

test('a request shows its outcome', async ({ page, sandbox }) => {
  const task = sandbox.colleague.createTask('aem', {
    ...wine,
    created_at: ago(3),
    user_name: 'Ana Paula de Souza',
    reason: 'Novo item',
  });
  sandbox.colleague.answerRequest(task, 'reject', 'O giro não justifica.');
  await page.goto('/task/aem');
  await tab(page, 'Rejeitado').click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await expect(page.getByText('O giro não justifica.')).toBeVisible();
  await expect(page.getByText(/^Renato Siqueira - /)).toBeVisible();
  await expect(page.getByText(/^Ana Paula - /)).toBeVisible();
  await expect(page.getByText('Novo item')).toBeVisible();
  await expect(fact(page, 'Mínimo Sugerido')).toHaveText('36 UN / 3 CX');
  await expect(page.getByText('Histórico de ajustes')).toBeHidden();
  await expect(button(page, 'Criar Solicitação')).toBeHidden();
});

test('the chart knows the earlier minimums of a product whose EAN begins with a zero', async ({
  page,
  sandbox,
}) => {
  const { ean, sku } = sandbox.product('plain');
  sandbox.mockResponse('POST /find/one', {
    transform: (product) => ({ ...product, ean: `0${ean}` }),
  });
  const request = sandbox.colleague.createTask('aem', {
    ...wine,
    ean: String(ean),
    sku: String(sku),
  });
  sandbox.colleague.answerRequest(request, 'accept');
  await openForm(page, ean ?? '');
  await expect(page.locator('svg').getByText('36', { exact: true }).first()).toBeVisible();
});

test('the chart shows the year that was chosen last, in whatever order the answers come', async ({
  page,
  sandbox,
}) => {
  const { ean } = sandbox.product('plain');
  const year = new Date().getFullYear();
  await openForm(page, ean ?? '');
  /** The minimums that are written on the chart. */
  const drawn = page.locator('#text-0 text');
  await expect(drawn.first()).toBeVisible();
  const held = sandbox.holdResponse('POST /v1/fetch/tasks/aggregation', ({ body }) =>
    body[0].$match.created_at?.$gte.startsWith(String(year - 1)),
  );
  const choose = async (wanted: number) => {
    await page
      .getByRole('button', { name: /^20\d\d$/ })
      .first()
      .click();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: String(wanted) })
      .click();
    await clickButton(page, 'Aplicar');
  };
  await choose(year - 1);
  await held.arrived();
  await expect(drawn.first()).toBeVisible();
  // A year without requests: the chart shows a 0 for each month.
  await choose(year - 9);
  const zeros = page.locator('svg').getByText('0', { exact: true });
  await expect.poll(() => zeros.count()).toBeGreaterThanOrEqual(12);
  const late = page.waitForResponse(/aggregation/);
  held.release();
  await (await late).finished();
  expect(await zeros.count()).toBeGreaterThanOrEqual(12);

  sandbox.mockResponse('POST /v1/fetch/tasks/aggregation', { status: 500 });
  await choose(year - 8);
  await expect(page.getByText('Erro ao buscar dados do gráfico')).toBeVisible();
  await expect(page.getByRole('button', { name: String(year - 9) })).toBeVisible();
});

test.describe('in a store whose ERP isn’t SAP', () => {
  test.use({ person: 'wholesale' });
  test('no request can be made', async ({ page }) => {
    await page.goto('/task/aem');
    await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
    await expect(button(page, 'Criar solicitação')).toBeHidden();
  });
});
