import { expect, type Page, sleepUntil, test } from '@sandbox/test';
import { dailies } from '../../../sandbox/services/checklist/dailies';

const SEND = 'PUT /v1/daily/*';
const DAY = 'GET /v1/daily';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();

test.use({ now: '2026-03-02T08:10:00-03:00' });

test('the manager goes through the answers of another day and ends the revision', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await page.getByRole('tab', { name: 'Gestão' }).click();
  await press(page, 'Revisão de Abertura e Fechamento de Loja');
  await expect(page.getByText('Em progresso')).toBeVisible();
  await expect(page.getByText('Estará disponível a partir das 19:00hrs')).toBeVisible();
  const pickYesterday = async () => {
    await page.getByText('02/03/2026').click();
    const calendar = page.getByRole('dialog');
    await calendar.getByRole('button', { name: /^(domingo, )?1 de março/ }).click();
    await press(page, 'Filtrar');
    await expect(page.getByText('Em revisão')).toHaveCount(2);
  };
  await pickYesterday();
  await press(page, 'Limpar data');
  await expect(page.getByText('Em progresso')).toBeVisible();
  await pickYesterday();

  await press(page, 'Iniciar Revisão');
  await page.getByRole('tab', { name: /^Conforme/ }).click();
  await page.getByRole('main').getByRole('button').first().click();
  // An unfolded answer stays so while it is out of sight.
  const openAnswer = page.getByRole('button', { name: 'Ver detalhe da atividade' });
  await expect(openAnswer).toBeVisible();
  await page.setViewportSize({ width: 390, height: 500 });
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, 9000);
  await expect(openAnswer).toHaveCount(0);
  await page.mouse.wheel(0, -9000);
  await openAnswer.click();
  await press(page, 'Tela anterior');
  await expect(page.getByRole('tab', { selected: true })).toHaveText(/^Não conforme/);
  await press(page, /produtos vencidos/);
  await press(page, 'Ver detalhe da atividade');
  await expect(page.getByText('Por que a tarefa não foi cumprida?')).toBeVisible();
  await press(page, 'Tela anterior');
  await press(page, 'Finalizar revisão');
  const comment = page.getByLabel('Escreva um comentario (opcional)');
  await comment.fill('Com ressalvas');
  await press(page, 'Dispensar');
  await press(page, 'Finalizar revisão');
  await expect(comment).toHaveValue('');
  await comment.fill('Tudo certo');
  const kept = () => page.evaluate(() => localStorage.getItem('CapacitorStorage.@formDrafts'));
  await expect.poll(kept).toContain('Tudo certo');
  // The battery dies before it is sent.
  await page.reload();
  await press(page, 'Finalizar revisão');
  await expect(comment).toHaveValue('Tudo certo');
  const end = page.getByRole('button', { name: 'Terminar' });
  sandbox.mockResponse(SEND, { status: 500, times: 1 });
  await end.click();
  await expect(page.getByText('Falha ao tentar finalizar checklist')).toBeVisible();
  const held = sandbox.holdResponse(SEND);
  await end.dblclick();
  await held.arrived();
  await expect(end).toBeDisabled();
  await expect(page.getByRole('button', { name: 'Dispensar' })).toBeHidden();
  const reload = sandbox.holdResponse(DAY);
  held.release();
  await reload.arrived();
  await expect(page.getByText('01/03/2026')).toBeVisible();
  await expect(page.getByText('Por favor aguarde...')).toBeVisible();
  await expect(page.getByText('Em revisão')).toHaveCount(0);
  reload.release();
  await expect(page.getByText('Finalizado')).toBeVisible();
  // The first call has failed, and the double tap has sent only one more.
  const sent = sandbox.received(SEND).map(({ body }) => body);
  expect(sent).toEqual(Array(2).fill({ state: 'FINISHED', conclusion: 'Tudo certo' }));
  await press(page, 'Tela anterior');
  await expect(page.getByText('Olá, Marina')).toBeVisible();
});

test('a manager without a comment leaves the one with which a colleague has ended the revision', async ({
  page,
  open,
  sandbox,
}) => {
  const opening = () =>
    dailies(sandbox.world)
      .of('B034')
      .find(({ type }) => type === 'OPEN');
  await open('/checklist/manager/B034/2026-03-02/revision/OPEN');
  await press(page, 'Finalizar revisão');
  const conclusion = 'Câmara fria a 12 graus';
  Object.assign(opening() ?? {}, { state: 'FINISHED', conclusion });
  await press(page, 'Terminar');
  await expect.poll(() => sandbox.received(SEND)).toHaveLength(1);
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(opening()).toMatchObject({ conclusion });
});

test.describe('shortly before the closing', () => {
  test.use({ now: '2026-03-02T18:59:00-03:00' });

  test('the review opens at its hour while the manager looks at the page', async ({
    page,
    open,
  }) => {
    await open('/checklist/manager/B031/2026-03-02');
    const waiting = page.getByText('Estará disponível a partir das 19:00hrs');
    await expect(waiting).toBeVisible();
    await page.clock.runFor(60_000);
    await expect(waiting).toBeHidden();
  });
});

test('the manager reads a note in the lines in which it was written', async ({
  page,
  open,
  sandbox,
}) => {
  const observation = '1. Piso molhado\n2. Porta quebrada';
  type Answered = { resolutions: object[] };
  const withNotes = ({ resolutions, ...daily }: Answered) => ({
    ...daily,
    resolutions: resolutions.map((it) => ({ ...it, observation })),
  });
  sandbox.mockResponse(DAY, { transform: (found: Answered[]) => found.map(withNotes) });
  await open('/checklist/manager/B031/2026-03-02/revision/OPEN');
  await press(page, /carrinhos/);
  const note = page.getByText('Piso molhado');
  await expect(note).toHaveText(observation, { useInnerText: true });
  await press(page, 'Ver detalhe da atividade');
  await expect(note).toHaveText(observation, { useInnerText: true });
});

test('a revision can be ended only in stores that the user manages, whatever the address says', async ({
  page,
  open,
}) => {
  // Marina manages B034, but not B114.
  await open('/checklist/manager/B034/2026-03-02/revision/OPEN');
  await expect(page.getByRole('button', { name: 'Finalizar revisão' })).toBeVisible();
  // The address says "manager" here, too, but this store has another one.
  await open('/checklist/manager/B114/2026-03-02/revision/OPEN');
  await expect(page.getByRole('tab', { name: /^Conforme [1-9]/ })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Finalizar revisão' })).toBeHidden();
});

test('a day that could not be loaded is not shown as "Tudo em ordem"', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(DAY, { status: 500, times: 1 });
  await open('/checklist/manager/B031/2026-03-02');
  await expect(page.getByText('Falha ao carregar checklist')).toBeVisible();
  await press(page, 'Tentar novamente');
  await expect(page.getByText('Em progresso')).toBeVisible();
  await open('/checklist/manager/B031/2025-03-02');
  await expect(page.getByText('Não há checklists cadastrados para essa loja')).toBeVisible();
  // The store's opening doesn't depend on when it closes.
  sandbox.setStoreHours({ hojeFim: '' }, 'B034');
  await open('/checklist/manager/B034/2026-03-02');
  await expect(page.getByText('Em revisão')).toBeVisible();
  await expect(page.getByText('O horário da loja não está disponível')).toBeVisible();
});

test('a half answered checklist is not shown as "Tudo em ordem"', async ({ page, open }) => {
  await open('/checklist/manager/B110/2026-03-02/revision/OPEN');
  await expect(page.getByText('Atividades sem resposta: 7')).toBeVisible();
  await expect(page.getByText('Tudo em ordem')).toBeHidden();
});

test('an answer that doesn’t exist is not shown as "Conforme" when it is opened by its address', async ({
  page,
  open,
}) => {
  await open('/checklist/manager/B031/2026-03-02/revision/OPEN/detail/1-1');
  await expect(page.getByText('Resposta não encontrada')).toBeVisible();
  await expect(page.getByText('Conforme')).toBeHidden();
});

test.describe('for head office, on a phone in the time zone of Tokyo', () => {
  test.use({ person: 'office', timezoneId: 'Asia/Tokyo' });

  test('the regional review shows all stores on the picked day', async ({
    page,
    open,
    sandbox,
  }) => {
    await open();
    await page.getByRole('tab', { name: 'Gestão' }).click();
    await press(page, 'Abertura e Fechamento de Loja');
    const cards = page.getByRole('listitem').getByRole('button');
    await expect(cards.first()).toContainText('B031');
    // The group has more than 100 stores, but only the cards in sight are drawn.
    expect(await cards.count()).toBeLessThan(40);

    await page.getByText('02/03/2026').click();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /^(domingo, )?1 de março/ })
      .click();
    await press(page, 'Filtrar');
    await expect(cards.first()).toContainText('Não finalizado');
    // March 1st begins in Tokyo while UTC still has February 28th. The service has to get the day that was picked.
    const asked = sandbox.received('POST /statistics/stores').map(({ body }) => body.filters.date);
    expect(asked.map((date) => date.slice(0, 10))).toEqual(['2026-03-02', '2026-03-01']);

    await press(page, 'Abrir filtros');
    await press(page, 'Ver por');
    await page.getByRole('radio', { name: 'Finalizado', exact: true }).click();
    // A second tap takes the choice back.
    await press(page, 'Ver por');
    await page.getByRole('radio', { name: 'Finalizado', exact: true }).click();
    await expect(page.getByText('Todos')).toBeVisible();
    await press(page, 'Ordernar por');
    await page.getByRole('radio', { name: 'Loja Z-A' }).click();
    await press(page, 'Aplicar filtro');
    await expect(cards.first()).toContainText('O117');
    await cards.first().click();
    await expect(page.getByText('Revisão Geral')).toBeVisible();
    await expect
      .poll(() => sandbox.received(DAY).at(-1)?.query.filters.date)
      .toContain('2026-03-01');
    await press(page, 'Tela anterior');
    await expect(cards.first()).toContainText('O117');
    // There was one call for each day. On the way back the figures are still new, and aren't loaded again.
    expect(sandbox.received('POST /statistics/stores')).toHaveLength(2);
    await press(page, 'Tela anterior');
    await press(page, 'Abertura e Fechamento de Loja');
    await expect(page.getByText('01/03/2026')).toBeVisible();
  });

  test('the regional review says so when the stores can’t be loaded', async ({
    page,
    open,
    sandbox,
  }) => {
    sandbox.mockResponse('GET /stores/find/all', { status: 500, times: 1 });
    await open('/checklist/regional');
    await press(page, 'Tentar novamente');
    await expect(page.getByText('B031')).toBeVisible();
  });
});

test.describe('for a regional manager', () => {
  test.use({ person: 'regional' });

  test('the review shows only the stores of the region, and keeps them if a refresh fails', async ({
    page,
    open,
    sandbox,
  }) => {
    await open('/checklist/regional');
    await expect(page.getByText('Revisão Regional')).toBeVisible();
    await expect(page.getByText('B034')).toBeVisible();
    const { stores } = sandbox.received('POST /statistics/stores')[0]?.body.filters ?? {};
    expect(stores).toContain('B034');
    expect(stores).not.toContain('B060');

    sandbox.mockResponse('POST /statistics/stores', { status: 503 });
    const refused = page.waitForResponse((it) => it.status() === 503);
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await (await refused).finished();
    await expect(page.getByText('B034')).toBeVisible();
  });

  test('the review shows on the way back from a store what has been finished meanwhile', async ({
    page,
    open,
    sandbox,
  }) => {
    await open('/checklist/regional');
    const store = page.getByRole('button', { name: /B031/ });
    await expect(store).toContainText('Em progresso');
    await store.click();
    await expect(page.getByText('Abertura de Loja')).toBeVisible();
    sandbox.colleague.finishChecklist();
    // Figures that are older than five minutes are loaded again on the way back.
    await page.clock.runFor(6 * 60_000);
    await page.goBack();
    await expect(store).toContainText('Em revisão');
  });
});
