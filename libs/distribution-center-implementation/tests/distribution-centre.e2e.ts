import type { Locator } from '@playwright/test';
import { expect, type Page, sleepUntil, test } from '@sandbox/test';

test.use({ person: 'centre', now: '2026-12-22T09:30:00-03:00' });

const SCHEDULING = 'GET /svc/cd/vehicle-scheduling';
const FAILED = 'Não foi possível carregar';
/** "12 tarefas": how many transport orders wait, in the ring and below it for each kind. 0 until they are loaded. */
const TASKS = /^[1-9]\d* tarefas$/;

/** Picks one day of the month that is shown, and applies it. */
async function pickDay(page: Page, day: string) {
  await page.getByRole('button', { name: 'Data' }).click();
  const sheet = page.getByRole('dialog');
  // The sheet opens with the present period, which would be widened by the picked day.
  await sheet.getByRole('button', { name: 'Resetar filtro' }).click();
  await expect(sheet.getByRole('button', { name: 'Aplicar' })).toBeDisabled();
  await sheet.getByRole('button', { name: `, ${day} de ` }).click();
  await sheet.getByRole('button', { name: 'Aplicar' }).click();
}

/** The number in the last line of a card: 13424 of "13.424 vol". */
const figureOf = (text: string) => Number(text.split('\n').at(-1)?.replace(/\D/g, ''));

const sumOf = async (cards: Locator) =>
  (await cards.allInnerTexts()).reduce((sum, text) => sum + figureOf(text), 0);

test('each card of the first page opens its indicator, whose figures add up to that of the card', async ({
  page,
  open,
}) => {
  await open('/distribution-center');
  /** Opens the page behind a card, and gives the figure that the card had. */
  async function openCard(name: string): Promise<number> {
    const card = page.getByRole('button', { name });
    const count = figureOf(await card.innerText());
    await card.click();
    return count;
  }
  const invoices = await openCard('Notas em trânsito');
  await expect.poll(() => sumOf(page.getByRole('listitem'))).toBe(invoices);
  await page.goBack();
  const volumes = await openCard('Pendência volume');
  await expect.poll(() => sumOf(page.getByText(/^[\d.]+ Volumes$/))).toBe(volumes);
  await page.goBack();
  const orders = await openCard('Pendência OT’s');
  await expect(page.getByText(`${orders} tarefas`)).toBeVisible();
  await page.goBack();
  const protocols = await page.getByText(/^\d+ Protocolos$/).innerText();
  await page.getByRole('button', { name: 'Protocolos de Agendamento' }).click();
  await expect(page.getByText(`${protocols} agendados`)).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: 'Ocupação do CD' }).click();
  await expect(page.getByText('Porta-pallet')).toBeVisible();
});

test('a date has only the transport orders of the chosen kind', async ({ page, open }) => {
  await open('/distribution-center/ots');
  await page.getByRole('tab', { name: 'Extração' }).click();
  await page
    .getByRole('button', { name: /\/2026/ })
    .first()
    .click();
  await expect(page.getByText('Total de tarefas')).toBeVisible();
  // Only the tab "Reabastecimento" has this word: no order of that kind is listed.
  await expect(page.getByText('Reabastecimento')).toHaveCount(1);
});

for (const { name, address, card } of [
  { name: 'a date of transport orders', address: 'ots', card: /\/2026/ },
  { name: 'a status of appointments', address: 'vehicle-scheduling', card: /^Recebido/ },
]) {
  test(`the way back from ${name} leads to its card, with the next step back at hand`, async ({
    page,
    open,
  }) => {
    await page.setViewportSize({ width: 360, height: 640 });
    await open(`/distribution-center/${address}`);
    const last = page.getByRole('button', { name: card }).last();
    const back = page.getByRole('button', { name: 'Tela anterior' });
    await last.click();
    await expect(last).toBeHidden();
    await back.click();
    await expect(last).toBeInViewport();
    await expect(back).toBeInViewport();
  });
}

test('transport orders without a number, or with the same one, have a card each on every tab', async ({
  page,
  sandbox,
  open,
}) => {
  const order = (ot_numer: string | undefined, type_operation: string) => ({
    store: 'B900',
    created_at_ot: '22/12/2026',
    ot_numer,
    type_operation,
  });
  const body = [
    order('7', 'E'),
    order('7', 'R'),
    order(undefined, 'A'),
    order('7', 'E'),
    order(undefined, 'R'),
  ];
  sandbox.mockResponse('GET /svc/cd/ots-pending', { status: 200, body });
  await open('/distribution-center/ots');
  await page.getByRole('button', { name: '22/12/2026' }).click();
  const cards = page.getByRole('listitem');
  await expect(cards).toHaveCount(5);
  await page.getByRole('tab', { name: 'Extração' }).click();
  await expect(cards).toHaveCount(2);
  await page.getByRole('tab', { name: 'Armazenamento' }).click();
  await expect(cards).toHaveCount(1);
});

test('rows without a region or a date have a card, too, and a tap on the card opens them', async ({
  page,
  sandbox,
  open,
}) => {
  const volume = { store: 'B900', name_store_destin: 'Tambaú', delay: '24h', pen_vol_separated: 7 };
  sandbox.mockResponse('GET /svc/cd/volume-pending', {
    body: [volume, { ...volume, region: null }],
  });
  const order = { store: 'B900', type_operation: 'E' };
  sandbox.mockResponse('GET /svc/cd/ots-pending', {
    body: [order, { ...order, created_at_ot: null }],
  });
  await open('/distribution-center/vol-pending');
  await page.getByText('24 Hrs.').click();
  await page.getByText('14 vol').click();
  await expect(page.getByText('14 Volumes')).toBeVisible();
  await open('/distribution-center/ots');
  await page.getByText('2', { exact: true }).click();
  await expect(page.getByText('2 Total de tarefas')).toBeVisible();
});

test('quantities in kilograms are not called volumes', async ({ page, sandbox, open }) => {
  const row = { store: 'B900', region: 'Norte', name_store_destin: 'Tambaú', delay: '24h' };
  sandbox.mockResponse('GET /svc/cd/volume-pending', { body: [{ ...row, pen_kg_separated: 90 }] });
  await open('/distribution-center/filters');
  await page.getByRole('button', { name: 'Fator' }).click();
  await page.getByRole('radio', { name: 'KG' }).click();
  await page.getByRole('button', { name: 'Selecione', exact: true }).click();
  await page.getByRole('button', { name: 'Aplicar filtro' }).click();
  await expect(page.getByText('90 Kg')).toBeVisible();
  await page.getByText('24 Hrs.').click();
  await page.getByRole('button', { name: 'Norte' }).getByText('90 Kg').click();
  await expect(page.getByText('Kg Total')).toBeVisible();
  await expect(page.getByText('90 Kg')).toBeVisible();
});

test('a name that came as a number is offered once and finds its rows; rows without a name are still counted', async ({
  page,
  sandbox,
  open,
}) => {
  const volume = { store: 'B900', delay: '24h', pen_vol_separated: '7' };
  sandbox.mockResponse('GET /svc/cd/volume-pending', {
    body: [12, '12', null].map((region) => ({ ...volume, region, store_destin: null })),
  });
  sandbox.mockResponse('GET /svc/cd/nf-trans', {
    body: [31, '31', null].map((store_destin) => ({ store_destin, region_store_destin: null })),
  });
  sandbox.mockResponse(SCHEDULING, {
    body: [99, '99', null].map((provider_description) => ({
      provider_description,
      deposit_code: null,
      schedule_code: 1,
    })),
  });
  const options = page.getByRole('dialog').getByRole('radio');
  for (const { filters, card, name, all } of [
    { filters: 'filters', card: 'Regional', name: '12', all: '21 Volumes' },
    { filters: 'nf-trans/filter', card: 'Loja', name: '31', all: '3' },
    {
      filters: 'vehicle-scheduling/filter',
      card: 'Fornecedor',
      name: '99',
      all: '3 Protocolos agendados',
    },
  ]) {
    await open(`/distribution-center/${filters}`);
    await page.getByRole('button', { name: card }).click();
    await expect(options).toHaveCount(1);
    await expect(options).toHaveAccessibleName(name);
    await options.click();
    await page.getByRole('button', { name: 'Selecione', exact: true }).click();
    await expect(page.getByRole('button', { name: 'Aplicar filtro' })).toContainText('(2)');
    await page.getByRole('button', { name: 'Limpar filtros' }).click();
    await page.getByRole('button', { name: 'Aplicar filtro' }).click();
    await expect(page.getByText(all, { exact: true })).toBeVisible();
  }
  await expect(page.getByRole('button', { name: '001 Em Aberto' })).toContainText('3');
});

test("a store is found as a phone's keyboard writes it, word by word", async ({ page, open }) => {
  await open('/distribution-center/nf-trans/filter');
  await page.getByRole('button', { name: 'Loja' }).click();
  const sheet = page.getByRole('dialog');
  const stores = sheet.getByRole('radio');
  await expect(stores.nth(5)).toBeVisible();
  await sheet.getByRole('textbox').click();
  const keyboard = await page.context().newCDPSession(page);
  for (const text of ['t', 'ta', 'tam', 'tamb']) {
    const end = { selectionStart: text.length, selectionEnd: text.length };
    await keyboard.send('Input.imeSetComposition', { text, ...end });
  }
  await keyboard.send('Input.insertText', { text: 'tambaú ' });
  await expect(stores.first()).toHaveAccessibleName(/TAMBAÚ/);
  await expect(sheet.getByRole('textbox')).toHaveValue(/^tambaú $/i);
});

test('with one day picked, the filter names that day', async ({ page, open }) => {
  await open('/distribution-center/nf-trans/filter');
  await page.getByRole('button', { name: 'Data' }).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: ', 1 de ' }).click();
  await sheet.getByRole('button', { name: 'Aplicar' }).click();
  await expect(page.getByText(/^01\/\d\d\/\d{4}$/)).toBeVisible();
});

test('an indicator that could not be loaded says so, and never "all in order"; a tap loads it', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse('GET /svc/cd/ots-pending', { status: 500, times: 1 });
  const late = sandbox.holdResponse('GET /svc/cd/ocup-cd');
  await open('/distribution-center');
  await page.getByRole('button', { name: 'Pendência OT’s' }).click();
  await expect(page.getByText(FAILED)).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText(TASKS).first()).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: 'Ocupação do CD' }).click();
  await expect(page.getByRole('heading', { name: 'Ocupação CD' })).toBeVisible();
  await expect(page.getByText('0%')).toBeHidden();
  late.release();
  await expect(page.getByText('Porta-pallet').first()).toBeVisible();
});

test('a filter that has nothing to filter after a failure can load it', async ({
  page,
  sandbox,
  open,
}) => {
  for (const [filters, call] of [
    ['filters', 'GET /svc/cd/volume-pending'],
    ['nf-trans/filter', 'GET /svc/cd/nf-trans'],
    ['vehicle-scheduling/filter', SCHEDULING],
  ] as const) {
    sandbox.mockResponse(call, { status: 500, times: 1 });
    await open(`/distribution-center/${filters}`);
    await expect(page.getByText(FAILED)).toBeVisible();
    const apply = page.getByRole('button', { name: 'Aplicar filtro' });
    await expect(apply).toBeDisabled();
    await page.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(apply).toBeEnabled();
  }
});

test('after a minute without an answer the user can try again, and nothing else is held up', async ({
  page,
  sandbox,
  open,
}) => {
  // These calls take all connections that a browser has to the service.
  const mend = sandbox.mockResponse('GET /svc/cd', { failure: 'no response' });
  await open('/distribution-center');
  await expect.poll(() => sandbox.received('GET /svc/cd').length).toBe(6);
  await page.clock.fastForward(61_000);
  mend();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await page.getByRole('button', { name: 'Pendência OT’s' }).click();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText(TASKS).first()).toBeVisible();
});

test.describe('late in the evening', () => {
  // 23:30 of the 22nd in the stores.
  test.use({ now: '2026-12-23T02:30:00Z' });

  test('the period is the day of the store, and a late answer for another day never shows', async ({
    page,
    sandbox,
    open,
  }) => {
    await open('/distribution-center/vehicle-scheduling');
    await expect(page.getByText('Período: 22/12/2026')).toBeVisible();
    await expect(page.getByText(/[1-9]\d* Protocolos agendados/)).toBeVisible();
    const [first] = sandbox.received(SCHEDULING);
    expect(first?.query).toMatchObject({
      initialDate: '2026-12-22T03:00:00.000Z',
      finalDate: '2026-12-22T03:00:00.000Z',
    });
    // The answer about Monday, the 21st, comes after that about Sunday, the 20th, which has no appointments.
    const late = sandbox.holdResponse(SCHEDULING, ({ query }) =>
      query.initialDate.startsWith('2026-12-21'),
    );
    await page.getByRole('button', { name: 'Abrir filtros' }).click();
    await page.getByRole('button', { name: 'Data' }).click();
    await page.getByRole('button', { name: 'Aplicar', exact: true }).click();
    await expect(page.getByRole('button', { name: 'Aplicar filtro', exact: true })).toBeEnabled();
    // The same period, applied once more, sends no request.
    expect(sandbox.received(SCHEDULING)).toHaveLength(1);
    await pickDay(page, '21');
    await pickDay(page, '20');
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await expect(page.getByText('Período: 20/12/2026')).toBeVisible();
    await expect(page.getByText('0 Protocolos agendados')).toBeVisible();
    late.release();
    await expect(page.getByText('0 Protocolos agendados')).toBeVisible();
  });

  test('a user who comes back after midnight sees the new day', async ({ page, sandbox, open }) => {
    const late = sandbox.holdResponse(SCHEDULING);
    await open('/');
    await page.getByRole('tab', { name: 'Gestão' }).click();
    await page.getByRole('button', { name: 'Minha Operação' }).click();
    await page.getByRole('button', { name: 'Protocolos de Agendamento' }).click();
    await expect(page.getByText('Período: 22/12/2026')).toBeVisible();
    // The user opens the tab before the appointments are there. It must sum them up when they come.
    await page.getByRole('tab', { name: 'Devolução' }).click();
    late.release();
    const returned = page.getByText('Motivo:');
    await expect(returned.first()).toBeVisible();
    const count = await returned.count();
    await expect(page.getByText(`${count} Protocolo`)).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('tab', { name: 'Agendados', selected: true })).toBeVisible();
    const back = page.getByRole('button', { name: 'Tela anterior' });
    await back.click();
    await expect(page.getByRole('heading', { name: 'Minha Operação' })).toBeVisible();
    await back.click();
    await page.clock.fastForward('01:00:00');
    await page.getByRole('button', { name: 'Minha Operação' }).click();
    await page.getByRole('button', { name: 'Protocolos de Agendamento' }).click();
    await expect(page.getByText('Período: 23/12/2026')).toBeVisible();
  });

  test('a page that opens on a new day shows that day; a page that was left open keeps its own', async ({
    page,
    sandbox,
    open,
  }) => {
    const scheduling = page.getByRole('button', { name: 'Protocolos de Agendamento' });
    const back = page.getByRole('button', { name: 'Tela anterior' });
    await open('/distribution-center');
    await scheduling.click();
    await expect(page.getByText('Período: 22/12/2026')).toBeVisible();
    const figures = page.getByText(/[1-9]\d* Protocolos agendados/);
    await expect(figures).toBeVisible();
    const mend = sandbox.mockResponse(SCHEDULING, { status: 503 });
    const refused = page.waitForResponse((it) => it.status() === 503);
    await sleepUntil(page, sandbox.clock, '2026-12-23T06:00:00Z');
    await (await refused).finished();
    await expect(figures).toBeVisible();
    await expect(page.getByText('Última atualização em 22/12')).toBeVisible();
    mend();
    await sleepUntil(page, sandbox.clock, '2026-12-23T10:00:00Z');
    await expect(page.getByText('Última atualização em 23/12')).toBeVisible();
    await expect(page.getByText('Período: 22/12/2026')).toBeVisible();

    await back.click();
    await scheduling.click();
    await expect(page.getByText('Período: 23/12/2026')).toBeVisible();
    await page.getByRole('button', { name: 'Abrir filtros' }).click();
    // A period that the user has chosen stays on the next day, too.
    await pickDay(page, '21');
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await expect(page.getByText('Período: 21/12/2026')).toBeVisible();
    await back.click();
    await sleepUntil(page, sandbox.clock, '2026-12-24T10:00:00Z');
    await scheduling.click();
    await expect(page.getByText('Período: 21/12/2026')).toBeVisible();
  });
});

test('the summary of a status counts only the appointments that the filter leaves', async ({
  page,
  sandbox,
  open,
}) => {
  const discharges = ['P', 'E', 'E'];
  sandbox.mockResponse(SCHEDULING, {
    body: discharges.map((type_discharge, i) => ({
      type_discharge,
      schedule_code: '007',
      protocol_schedule_number: `${i}`,
    })),
  });
  const listed = page.getByText(/^Protocolo: /);
  await open('/distribution-center/vehicle-scheduling');
  await page.getByRole('button', { name: 'Recebido' }).click();
  await expect(listed).toHaveCount(3);
  await page.getByRole('button', { name: 'Abrir filtros' }).click();
  await page.getByRole('button', { name: 'Tipo de descarga' }).click();
  await page.getByRole('radio', { name: 'Estivada' }).click();
  await page.getByRole('button', { name: 'Selecione', exact: true }).click();
  await page.goBack();
  await expect(listed).toHaveCount(2);
  await expect(page.getByText('2 Protocolos')).toBeVisible();
});

test('a detail page that is reloaded leads back to its indicator', async ({ page, open }) => {
  for (const [detail, indicator] of [
    ['nf-trans/detail', 'nf-trans'],
    ['ots/detail', 'ots'],
    ['vol-pending/store', 'vol-pending'],
    ['vehicle-scheduling/detail', 'vehicle-scheduling'],
  ]) {
    await open(`/distribution-center/${detail}`);
    await expect(page).toHaveURL(new RegExp(`/${indicator}$`));
  }
});
