import {
  button,
  clickButton,
  expect,
  type Page,
  sleepUntil,
  test,
  typeInto,
  waitForIdle,
} from '@sandbox/test';
import { consult } from '../../material-consult-source/tests/consult';
import { askForNewPrice, confirm, ours, typeNewPrice } from '../../task-kind/tests/shelf-alert';

const QUERY = 'POST /v1/fetch/tasks/query';
const INJECT = 'POST /v1/inject/sap';
const FIND = 'POST /v1/find/one';
const TILLS = 'POST /consult/item';
const UPLOAD = 'POST /v2/upload';

const DAY = 24 * 60 * 60_000;
const ago = (days: number) => new Date(Date.now() - days * DAY);

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const dialog = (page: Page) => page.getByRole('dialog');
/** A line of the facts: its name, then its value. */
const fact = (page: Page, name: string) =>
  page.getByRole('definition').and(page.locator(`dt:text-is("${name}") + dd`));

async function openForm(page: Page, code: string | number = '', type = 'EAN'): Promise<void> {
  await page.goto('/tools/price-change');
  await clickButton(page, 'Escanear');
  await page.getByPlaceholder(`Digite o código ${type}`).fill(String(code));
  await clickButton(page, 'Buscar');
  await expect(page.getByText('Motivo de solicitação')).toBeVisible();
}

/** Closes the test's own alert and asks for a new price, which opens the form. */
async function openFormByAlert(page: Page): Promise<void> {
  await page.goto('/task/asv/list/sections');
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await page.getByRole('checkbox', { name: 'Alteração de preço' }).click();
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
  await confirm(page, 'Ir a solicitação de alteração de preço');
  await expect(page.getByText('Motivo de solicitação')).toBeVisible();
}

/** Chooses one of the options that a field offers in a dialog. */
async function choose(page: Page, field: string, option: string, confirm: string) {
  await page.getByRole('button', { name: field }).click();
  await dialog(page).getByRole('radio', { name: option }).click();
  await dialog(page).getByRole('button', { name: confirm }).click();
}
const chooseMotive = (page: Page, motive: string) =>
  choose(page, 'Motivo de solicitação', motive, 'Continuar');

async function send(page: Page) {
  await clickButton(page, 'Enviar');
  await dialog(page).getByRole('button', { name: 'Sim, confirmar!' }).click();
}

test('requests are found by their outcome and name; each opens with its answer', async ({
  page,
  sandbox,
}) => {
  const wine = { product_name: 'VINHO TINTO', user_name: 'Ana Paula de Souza' };
  const request = { motive_type: 'bad_quality', proposed_price: 9.5, price_validity: 48 };
  const create = (fields: object) => sandbox.colleague.createTask('sap', { ...wine, ...fields });
  // Open requests are listed for 60 days.
  create({ created_at: ago(59), request });
  create({ created_at: ago(62), request });
  // A cancelled request is on neither tab.
  create({ request, state: 'CANCELED', date_closed: ago(1) });
  const picture = 'taskSAP/B031/1.jpeg';
  const rejected = create({ request, comments: 'Folhas murchas', picture });
  sandbox.colleague.answerRequest(rejected, 'reject', 'O preço já caiu.');

  await page.goto('/tools/price-change');
  const row = page.getByRole('listitem');
  const name =
    (await row
      .first()
      .getByText(/^[A-Z]{3}/)
      .first()
      .textContent()) ?? '';
  await page.getByPlaceholder('Pesquisar').pressSequentially(name.toLowerCase());
  await expect(row.first()).toContainText(name);
  await page.getByPlaceholder('Pesquisar').fill('vinho');
  await expect(row).toHaveCount(1);
  await expect(row).toContainText('Baixa qualidade');
  await tab(page, 'Finalizado').click();
  await expect(page.getByText('Exibindo dados dos últimos 5 dias.')).toBeVisible();
  await expect(row).toHaveCount(1);
  await row.getByRole('button').first().click();
  for (const text of ['O preço já caiu.', 'Folhas murchas', '48hrs', /^Ana Paula - /]) {
    await expect(page.getByText(text)).toBeVisible();
  }
  await expect(page.getByText('Preço sugerido: R$ 9,50')).toBeVisible();
  await expect(page.getByText('Imagem anexada como prova')).toBeVisible();
});

test('open requests that could not be loaded aren’t shown as none, and the closed ones are listed', async ({
  page,
  sandbox,
}) => {
  const heal = sandbox.mockResponse(QUERY, {
    status: 504,
    when: ({ body }) => 'created_at' in body.query,
  });
  await page.goto('/tools/price-change');
  await expect(
    page.getByText('Houve um erro ao localizar as solicitações pendentes.'),
  ).toBeVisible();
  // Once the rights are known, all is loaded anew, and fails again.
  await waitForIdle(page, sandbox);
  await clickButton(page, 'Dispensar');
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();
  await expect(tab(page, 'Em curso')).toHaveText('Em curso');
  await tab(page, 'Finalizado').click();
  await expect(page.getByRole('listitem').first()).toBeVisible();
  await tab(page, 'Em curso').click();
  heal();
  await clickButton(page, 'Tentar novamente');
  await expect(page.getByRole('listitem').first()).toBeVisible();
});

test('a scan waits for tills that take long', async ({ page, sandbox }) => {
  await page.clock.install();
  const tills = sandbox.holdResponse(TILLS);
  const opened = openForm(page, sandbox.product('plain').ean);
  await tills.arrived();
  await page.clock.runFor(30_000);
  tills.release();
  await opened;
});

test('a manager asks for the price that an offer should have had', async ({ page, sandbox }) => {
  const { ean } = sandbox.product('plain');
  sandbox.mockResponse('POST /find/one', {
    transform: (product) => ({ ...product, priceCurrent: '10.00', pricePmz: '8.00' }),
  });
  await openForm(page, ean ?? '');
  await expect(fact(page, 'Margem %')).toHaveText('20.00%');
  await expect(fact(page, 'Margem R$')).toHaveText('R$2.00');
  await chooseMotive(page, 'Preço promocional errado');

  await clickButton(page, 'Onde o preço está errado?');
  await dialog(page).getByRole('checkbox', { name: 'Preço família' }).click();
  await dialog(page).getByRole('checkbox', { name: 'Outros' }).click();
  await expect(dialog(page).getByRole('textbox')).toBeInViewport({ ratio: 1 });
  await dialog(page).getByRole('textbox').fill('Rua');
  await expect(dialog(page).getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await dialog(page).getByRole('textbox').fill('Fachada');
  await dialog(page).getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('Fachada')).toBeVisible();
  await choose(page, 'Tipo de preço errado', 'Preço direto', 'Continuar');
  const price = page.getByLabel('Preço correto');
  await price.pressSequentially('6,405');
  await expect(price).toHaveValue('6,40');
  await expect(page.getByLabel('Margem nova')).toHaveValue('-25.00%');
  await expect(button(page, 'Enviar')).toBeEnabled();

  // The card campaigns know neither that place nor that kind of price.
  await chooseMotive(page, 'Erro Campanhas Cartão');
  await expect(page.getByText('Preço família')).toBeHidden();
  await expect(button(page, 'Enviar')).toBeDisabled();
  await choose(page, 'Tipo de preço errado', 'Cartão', 'Continuar');
  sandbox.mockResponse(INJECT, { status: 409, times: 1 });
  // The app can't look whether the open request is this one.
  const recover = sandbox.mockResponse(QUERY, { status: 504 });
  await send(page);
  await expect(page.getByText('Já há um solicitação criada para este produto.')).toBeVisible();
  await expect(price).toHaveValue('6,40');
  recover();
  await send(page);
  await expect(page.getByText('Solicitação enviada com sucesso!')).toBeVisible();
  await expect(
    page.getByRole('heading', { name: 'Solicitação de alteração de preços' }),
  ).toBeVisible();
  await expect(page.getByRole('listitem').first()).toContainText('Erro Campanhas Cartão');

  const sent = sandbox.received(INJECT).at(-1)?.body;
  expect(sent).toMatchObject({ origin: 'APP', price_pmz: 8, picture: '', ean: String(ean) });
  expect(sent.price_pdv).toBeGreaterThan(0);
  expect(sent.request).toEqual({
    motive_type: 'wrong_card_campaing',
    proposed_price: 6.4,
    proposed_margin: -25,
    price_type: ['card'],
    price_type_other: '',
    price_place: ['other'],
    price_place_other: 'Fachada',
    stores: 'B031',
  });
});

test.describe('on the sixteenth of October', () => {
  test.use({ now: '2026-10-16T15:00:00.000Z' });

  test('a product that expires soon is left to the validity brigade', async ({ page, sandbox }) => {
    sandbox.mockResponse('POST /find/one', {
      transform: (product) => ({ ...product, pricePmz: undefined }),
    });
    await openForm(page, sandbox.product('plain').ean);
    await expect(fact(page, 'Margem %')).toHaveText('-');
    await chooseMotive(page, 'Produto com excesso de estoque');
    await page.getByLabel('Preço sugerido').fill('5,5');
    await page.getByLabel('Quantidade excedente').fill('12');
    await choose(page, 'Validade do preço', '72 horas', 'Aceitar');
    const expires = async (day: string) => {
      await page.getByRole('button', { name: 'Data de Validade do produto' }).click();
      await dialog(page).getByRole('button', { name: day }).click();
      await dialog(page).getByRole('button', { name: 'Aceitar' }).click();
    };
    await expires('17 de outubro');
    await expect(page.getByText('prestes a iniciar o processo de Brigada')).toBeVisible();
    await expect(button(page, 'Enviar')).toBeDisabled();
    await expires('16 de outubro');
    await expect(page.getByText('O produto está vencido.')).toBeVisible();
    await chooseMotive(page, 'Baixa qualidade');
    await expect(page.getByText('O produto está vencido.')).toBeHidden();
    await expect(page.getByLabel('Preço sugerido')).toHaveValue('5,5');
    await expires('17 de outubro');
    await send(page);
    await expect(page.getByText('Solicitação enviada com sucesso!')).toBeVisible();
    expect(sandbox.received(INJECT)[0]?.body.request).toMatchObject({
      proposed_margin: null,
      price_validity: 72,
      product_validity: expect.stringMatching(/^2026-10-17T/),
      bad_quality: 12,
    });
  });
});

test.describe('on a phone', () => {
  test.use({ platform: 'android', person: 'checker' });

  test('a request isn’t sent without its photo', async ({ page, phone, sandbox }) => {
    const { ean } = sandbox.product('plain');
    const scan = async () => {
      await page.goto('/tools/price-change');
      await clickButton(page, 'Escanear');
      await phone.scan(String(ean));
    };
    await scan();
    await expect(fact(page, 'PMZ')).toBeHidden();
    await chooseMotive(page, 'Preço regular errado');
    await expect(page.getByLabel('Margem nova')).toBeHidden();
    await page.getByRole('button', { name: 'Qual preço está errado?' }).click();
    await dialog(page).getByRole('checkbox', { name: 'Variação preço' }).click();
    await dialog(page).getByRole('button', { name: 'Continuar' }).click();
    const price = page.getByLabel('Preço correto');
    // In a pasted ",5" the reais may be missing. Typed, ",99" means R$ 0,99.
    await price.fill(',5');
    await expect(price).toHaveValue('');
    // The user comes back to a price, and adds its decimals.
    for (const text of ['1.299', '.9']) {
      await typeInto(price, text, 'composed');
      await price.blur();
    }
    await expect(price).toHaveValue('1299,9');
    for (const way of ['key by key', 'composed'] as const) {
      await price.fill('');
      await typeInto(price, ',99', way);
      await expect(price).toHaveValue('0,99');
    }
    const photo = page.getByRole('img', { name: 'Foto' });
    let give = (_: object) => {};
    phone.mockPlugin('Camera.getPhoto', () => new Promise((resolve) => (give = resolve)));
    await expect(button(page, 'Enviar')).toBeEnabled();
    await clickButton(page, 'Selecione');
    await expect.poll(() => phone.calls('Camera.getPhoto')).toHaveLength(1);
    for (const name of ['Enviar', 'Tirar foto']) await expect(button(page, name)).toBeDisabled();
    give({ path: 'picked.png' });
    await expect(photo).toBeVisible();
    await clickButton(page, 'Remover');
    await clickButton(page, 'Tirar foto');
    // The camera takes the place of the form. Its own button has the same name.
    await expect(price).toBeHidden();
    await clickButton(page, 'Tirar foto');
    await clickButton(page, 'Confirmar');
    // The camera shows the photo, too. The form is back once it shows its price.
    await expect(price).toBeVisible();
    await expect(photo).toBeVisible();

    // The phone has died, and the user scans the product again.
    await scan();
    await expect(price).toHaveValue('0,99');
    await expect(photo).toBeVisible();
    sandbox.mockResponse(UPLOAD, { status: 500, times: 1 });
    await send(page);
    await expect(page.getByText('Não foi possível salvar a foto. Tente novamente.')).toBeVisible();
    expect(sandbox.received(INJECT)).toEqual([]);
    await clickButton(page, 'Dispensar');
    sandbox.mockResponse(INJECT, { body: '', times: 1 });
    await send(page);
    await expect(page.getByText('Não foi possível criar a solicitação.')).toBeVisible();
    await send(page);
    await expect(page.getByText('Solicitação enviada com sucesso!')).toBeVisible();
    const { picture, request } = sandbox.received(INJECT)[0]?.body ?? {};
    expect(picture).toMatch(new RegExp(`^taskSAP/B031/${ean}_\\d+\\.jpeg$`));
    expect(request).toMatchObject({
      proposed_price: 0.99,
      price_type: ['variation'],
      price_place: [],
    });
  });

  test('a photo outlives the app, even if the user began to replace it', async ({
    page,
    phone,
    sandbox,
  }) => {
    const photo = page.getByRole('img', { name: 'Foto' });
    const scan = async () => {
      await page.goto('/tools/price-change');
      await clickButton(page, 'Escanear');
      await phone.scan(String(sandbox.product('plain').ean));
    };
    await scan();
    await chooseMotive(page, 'Preço regular errado');
    await clickButton(page, 'Selecione');
    await expect(photo).toBeVisible();
    // The phone never ends making the next picture smaller.
    await page.evaluate(() => {
      window.createImageBitmap = () => new Promise(() => {});
    });
    await clickButton(page, 'Selecione');
    await expect(photo).toBeHidden();
    await clickButton(page, 'Remover');
    await expect(photo).toBeVisible();
    await waitForIdle(page, sandbox);

    await scan();
    await expect(photo).toBeVisible();
    await clickButton(page, 'Remover');
    await waitForIdle(page, sandbox);
    await scan();
    await expect(page.getByText('Carregue uma foto (opcional)')).toBeVisible();
    await expect(photo).toBeHidden();
  });

  test('after a lost answer and a restart, neither the request nor its photo is sent twice', async ({
    page,
    phone,
    sandbox,
  }) => {
    const scan = async () => {
      await page.goto('/tools/price-change');
      await clickButton(page, 'Escanear');
      await phone.scan(String(sandbox.product('plain').ean));
    };
    await scan();
    await typeNewPrice(page);
    await clickButton(page, 'Selecione');
    await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
    sandbox.mockResponse(INJECT, { status: 504, isProcessed: true, times: 1 });
    const mend = sandbox.mockResponse(QUERY, { status: 504 });
    await send(page);
    await expect(page.getByText('Não foi possível criar a solicitação.')).toBeVisible();
    mend();

    await scan();
    await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
    await send(page);
    await expect(page.getByText('Solicitação enviada com sucesso!')).toBeVisible();
    await expect(page.getByRole('listitem').first()).toContainText('Preço regular errado');
    for (const call of [UPLOAD, INJECT] as const) expect(sandbox.received(call)).toHaveLength(1);
  });
});

test('a request that the phone sends twice by itself counts as made, though the service refuses the second', async ({
  page,
  sandbox,
}) => {
  await openForm(page, sandbox.product('plain').ean);
  sandbox.mockResponse(INJECT, { status: 409, isProcessed: true, times: 1 });
  // Whose request is open can't be looked up before the next try.
  const recover = sandbox.mockResponse(QUERY, { status: 504 });
  await typeNewPrice(page);
  await send(page);
  await expect(page.getByText('Já há um solicitação criada para este produto.')).toBeVisible();
  recover();
  await send(page);
  await expect(page.getByText('Solicitação enviada com sucesso!')).toBeVisible();
  await expect(page.getByRole('listitem').first()).toContainText('Preço regular errado');
});

test('an open request of a colleague, or with another price, is not taken for the one that is sent', async ({
  page,
  sandbox,
}) => {
  const open = page.getByText('Já há um solicitação criada para este produto.');
  const { ean, sku } = sandbox.product('plain');
  await openForm(page, ean);
  await typeNewPrice(page);
  // The date is one that the app's search for the user's own request covers. Only the login tells the two apart.
  const theirs = { sku: String(sku), user: 'RSIQUEIRA', created_at: ago(-1) };
  const task = sandbox.colleague.createTask('sap', theirs);
  await send(page);
  await expect(open).toBeVisible();
  await clickButton(page, 'Dispensar');
  sandbox.colleague.answerRequest(task, 'reject');

  await page.getByLabel('Preço correto').fill('7');
  sandbox.mockResponse(INJECT, { status: 504, isProcessed: true, times: 1 });
  const mend = sandbox.mockResponse(QUERY, { status: 504 });
  await send(page);
  await expect(page.getByText('Não foi possível criar a solicitação.')).toBeVisible();
  await clickButton(page, 'Dispensar');
  mend();
  await page.getByLabel('Preço correto').fill('6');
  await send(page);
  await expect(open).toBeVisible();
  await expect(page.getByLabel('Preço correto')).toHaveValue('6');
});

test('a form that is opened without a product leads back to the page before', async ({ page }) => {
  await page.goto('/tools/price-change');
  await page.goto('/tools/price-change/item');
  await expect(page).toHaveURL(/\/$/);
});

test('a request from a scan names no alert, though an alert has led to the same form before', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('asv', { ...ours, product: 'plain' });
  await openFormByAlert(page);
  await openForm(page, sandbox.product('plain').ean);
  await askForNewPrice(page);
  expect(sandbox.received(INJECT)[0]?.body).not.toHaveProperty('task_asv_id');
});

test.describe('a form that was left open over night', () => {
  test.use({ now: '2026-03-02T18:30:00-03:00' });

  test('is sent with the figures that it was opened with', async ({ page, sandbox }) => {
    const price = (priceCurrent: string) =>
      sandbox.mockResponse(FIND, { transform: (it) => ({ ...it, priceCurrent }) });
    price('123.45');
    await openForm(page, sandbox.product('plain').ean);
    price('234.56');
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await askForNewPrice(page);
    expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ current_price: 123.45 });
    expect(sandbox.received(FIND)).toHaveLength(1);
  });
});

test('a request from the product consult has the tills’ price, also if that comes late', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  sandbox.mockResponse(TILLS, {
    transform: ([price]) => [{ ...price, valorOferta: 0, valorOriginal: 1.99 }],
  });
  const tills = sandbox.holdResponse(TILLS);
  await page.goto('/menu/material-consult');
  const consulted = consult(page, 'Consulta Gerencial', sandbox.product('plain'));
  await tills.arrived();
  await page.clock.runFor(5_000);
  await consulted;
  await clickButton(page, 'Solicitação de Alteração de Preços');
  await clickButton(page, 'Criar solicitação');
  tills.release();
  await waitForIdle(page, sandbox);
  await askForNewPrice(page);
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ price_pdv: 1.99 });
});
