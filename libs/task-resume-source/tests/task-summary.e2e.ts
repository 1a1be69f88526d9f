import type { ReceivedRequest, Sandbox } from '@sandbox';
import { expect, goOfflineBriefly, type Page, sleepUntil, test } from '@sandbox/test';

test.use({ person: 'regional' });

const AGGREGATION = 'POST /svc/tasks/v1/fetch/tasks/aggregation';
const STORES = 'GET /svc/security/v1/stores/find/summary';
const FAILED = 'Não foi possível carregar';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).first().click();

/** Pages of tasks, as opposed to counts. */
const isPage = ({ body }: ReceivedRequest) => body.at(-1).$limit !== undefined;
const isSummary = ({ body }: ReceivedRequest) => body[1].$group?._id.store !== undefined;
/** What the page of all price audits says above its list: the number of audits in all stores of the region. */
const allAudits = (sandbox: Sandbox) =>
  `${sandbox.tasks({ type: 'lcm', state: 'PENDING', region_id: 12 }).length} itens`;

const skipOf = ({ body }: ReceivedRequest) => body.at(-2)?.$skip;

test('the user gets from many stores down to one task, and can only read it', async ({
  page,
  open,
}) => {
  await open('/menu/task/resume');
  await press(page, 'Alerta Perda de Venda');
  await expect(page.getByText('por resolver')).toBeVisible();
  await page.getByRole('listitem').first().getByRole('button').click();
  await page.getByRole('listitem').first().getByRole('button').last().click();
  await expect(page.getByText('Resumo', { exact: true })).toBeVisible();
  await expect(page.getByText('O produto se encontra na gôndola')).toBeHidden();
});

test('the user comes back to the kind that was opened, with the next step back at hand', async ({
  page,
  open,
}) => {
  await open('/menu/task/resume');
  const kind = page.getByRole('button', { name: 'Auditoria de LCM' });
  const back = page.getByRole('button', { name: 'Tela anterior' });
  await kind.click();
  await expect(kind).toBeHidden();
  await back.click();
  await expect(kind).toBeInViewport();
  await expect(back).toBeInViewport();
});

test('new rights load only the summary of the chosen stores again, not the list that is open', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/menu/task/resume');
  await press(page, 'Ver informação de');
  await press(page, 'Loja');
  await press(page, 'Limpar');
  await page.getByRole('dialog').getByPlaceholder('Pesquisar').fill('b034');
  await press(page, 'B034 - Manaíra');
  await press(page, 'Aplicar (1 selecionado)');
  await press(page, 'Pesquisar');
  await expect
    .poll(() => sandbox.received(AGGREGATION).at(-1)?.body[0].$match.store)
    .toEqual({ $in: ['B034'] });
  await press(page, 'Reabastecimento');
  await page.getByRole('listitem').first().getByRole('button').click();
  await expect(page.getByText('Loja B034').first()).toBeVisible();
  const summaries = () => sandbox.received(AGGREGATION).filter(isSummary);
  const before = summaries().length;
  // Once the phone is online again, the app asks for the user's rights anew.
  await goOfflineBriefly(page);
  await expect.poll(() => summaries().length).toBeGreaterThan(before);
  for (const { body } of summaries().slice(before)) {
    expect(body[0].$match.store).toEqual({ $in: ['B034'] });
  }
  expect(sandbox.received(AGGREGATION).filter(isPage)).toHaveLength(1);
});

test('each level of the summary says when it couldn’t be loaded', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(STORES, { status: 500, times: 1 });
  sandbox.mockResponse(AGGREGATION, { status: 500, times: 1, when: isSummary });
  await open('/menu/task/resume');
  await expect(page.getByText(FAILED)).toBeVisible();
  await press(page, 'Tentar novamente');
  await expect(page.getByText('Erro ao pesquisar tarefas pendentes')).toBeVisible();
  // A number of tasks that isn't known must not read as 0.
  await expect(page.getByRole('button', { name: /^Ver informação de/ })).not.toHaveText(/Loja0$/);
  // Each kind can be opened all the same.
  await press(page, 'Reabastecimento');
  const section = page.getByRole('listitem').first().getByRole('button');
  await expect(section).toBeVisible();
  const recover = sandbox.mockResponse(AGGREGATION, { status: 500 });
  await section.click();
  await expect(page.getByText(FAILED)).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();
  recover();
  await press(page, 'Tentar novamente');
  await expect(page.getByText('Loja B').first()).toBeVisible();
});

test('a page of the list that failed to load is loaded when the user scrolls to it again', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(AGGREGATION, { status: 500, times: 1, when: (call) => skipOf(call) === 20 });
  // Further pages follow even if a row of this one can't be read.
  const transform = (tasks: unknown[]) => [null, ...tasks.slice(1)];
  sandbox.mockResponse(AGGREGATION, { transform, when: (call) => skipOf(call) === 0 });
  await open('/menu/task/resume');
  await press(page, 'Auditoria de LCM');
  // The first entry is for tasks without a section. It leads to the tasks of all sections.
  await page.getByRole('listitem').first().getByRole('button').click();
  await expect(page.getByText(allAudits(sandbox))).toBeVisible();
  const skips = () => sandbox.received(AGGREGATION).filter(isPage).map(skipOf);
  await page.mouse.move(200, 500);
  const scroll = (way: number) => page.mouse.wheel(0, way * 4000);
  await expect(async () => {
    await scroll(1);
    expect(skips()).toEqual([0, 20]);
  }).toPass();
  await expect(page.getByText('Erro ao pesquisar tarefas')).toBeVisible();
  await expect(async () => {
    await scroll(-1);
    await expect(page.getByText(allAudits(sandbox))).toBeInViewport({ timeout: 1000 });
  }).toPass();
  await expect(async () => {
    await scroll(1);
    expect(skips().slice(0, 3)).toEqual([0, 20, 20]);
  }).toPass();
  const sorts = sandbox.received(AGGREGATION).flatMap(({ body }) => body.at(-3)?.$sort ?? []);
  expect(sorts).toContainEqual({ is_price_increased: -1, _id: 1 });
});

test.describe('left open over night', () => {
  test.use({ now: '2026-03-02T19:00:00-03:00' });

  test('a list of several pages is still whole in the morning, and up to date', async ({
    page,
    sandbox,
    open,
  }) => {
    // The last task of the third page has another name in the morning.
    let product_name = 'LEITE DA NOITE';
    sandbox.mockResponse(AGGREGATION, {
      when: (call) => skipOf(call) === 40,
      transform: (tasks: object[]) => [...tasks.slice(0, -1), { ...tasks.at(-1), product_name }],
    });
    await open('/menu/task/resume');
    await press(page, 'Auditoria de LCM');
    await page.getByRole('listitem').first().getByRole('button').click();
    await expect(page.getByText(allAudits(sandbox))).toBeVisible();
    await page.mouse.move(200, 500);
    await expect(async () => {
      await page.mouse.wheel(0, 2000);
      await expect(page.getByText('Leite da Noite')).toBeInViewport({ timeout: 1000 });
    }).toPass();
    product_name = 'LEITE DA MANHÃ';
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await expect(page.getByText('Leite da Manhã')).toBeInViewport();
  });
});

test('a user who may look into no store is told so, and waits for nothing', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(STORES, { body: [] });
  await open('/menu/task/resume');
  await press(page, 'Reabastecimento');
  await expect(page.getByText('Nenhuma loja selecionada')).toBeVisible();
  expect(sandbox.received(AGGREGATION).filter(isSummary)).toEqual([]);
});

test('the filter page begins with the options of last time, and keeps what was chosen of them', async ({
  page,
  sandbox,
  open,
}) => {
  const asksBrands = (kind: string) => (call: ReceivedRequest) =>
    call.body[1].$group?.brand !== undefined && call.body[0].$match.type.$in[0] === kind;
  const brands = (brand: string[]) => (rows: object[]) => rows.map((row) => ({ ...row, brand }));
  sandbox.mockResponse(AGGREGATION, { when: asksBrands('rg'), transform: brands(['ALFA']) });
  sandbox.mockResponse(AGGREGATION, { when: asksBrands('apv'), transform: brands(['BETA']) });
  await open('/menu/task/resume');
  await press(page, 'Reabastecimento');
  await press(page, 'Filtros');
  await press(page, 'Marca');
  await expect(page.getByRole('checkbox', { name: 'ALFA' })).toBeVisible();
  await press(page, 'Guardar');
  await press(page, 'Tela anterior');
  await press(page, 'Tela anterior');

  const options = sandbox.holdResponse(AGGREGATION, asksBrands('apv'));
  await press(page, 'Alerta Perda de Venda');
  await press(page, 'Filtros');
  await options.arrived();
  await press(page, 'Marca');
  await page.getByRole('checkbox', { name: 'ALFA' }).click();
  await press(page, 'Guardar');
  options.release();
  await press(page, 'Marca');
  await expect(page.getByRole('checkbox', { name: 'BETA' })).toBeVisible();
  await expect(page.getByRole('checkbox', { name: 'ALFA' })).toBeChecked();
});

test('a stock adjustment opens without a readable history', async ({ page, sandbox, open }) => {
  sandbox.mockResponse(AGGREGATION, {
    when: isPage,
    transform: (tasks: object[]) => [
      { ...tasks[0], history: null },
      { ...tasks[1], history: [null] },
      ...tasks.slice(2),
    ],
  });
  await open('/menu/task/resume');
  await press(page, 'Ajuste de Estoque');
  await page.getByRole('listitem').first().getByRole('button').click();
  for (const place of [0, 1]) {
    await page.getByRole('listitem').nth(place).getByRole('button').last().click();
    await expect(page.getByText('Contagem de itens')).toBeVisible();
    await press(page, 'Tela anterior');
  }
});
