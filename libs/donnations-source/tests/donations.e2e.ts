import type { Sandbox } from '@sandbox';
import {
  expect,
  INPUT_METHODS,
  type Page,
  sleepUntil,
  test,
  typeInto,
  waitForIdle,
} from '@sandbox/test';
import { LAST_DONATION } from '../testing/last-donation';

const CREATE = 'POST /svc/gateway/v1/donnation/create';
const LIST = 'POST /svc/gateway/v1/donnation/listDonnations';
const TYPES = 'GET /svc/gateway/v1/donnation/checkTypeOrder';

// The last donation prefills the next one.
test.use({ settings: { LAST_DONNATION: LAST_DONATION } });

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

/** Types the code of a weighed product, which a phone would scan, and its quantity. */
async function addWeighed(page: Page, sandbox: Sandbox, quantity: string) {
  await page.getByPlaceholder('Digite o código EAN').fill(String(sandbox.product('weighed').ean));
  await press(page, 'Buscar');
  await page.getByPlaceholder('Insira a quantidade').pressSequentially(quantity);
}

/** Begins a donation, and types 1.5 kg of its first product. Only "Adicionar" is still to be pressed. */
async function start(page: Page, sandbox: Sandbox) {
  await press(page, 'Nova doação');
  await press(page, 'Pesquisar mercadoria');
  await addWeighed(page, sandbox, '0,0');
  // A weight of 0 can't be added.
  await expect(page.getByRole('button', { name: 'Adicionar' })).toBeDisabled();
  await page.getByPlaceholder('Insira a quantidade').fill('1,5');
}

test('a typed weight stays the same on every keyboard', async ({ page, sandbox, open }) => {
  await open('/tools/donnations');
  await start(page, sandbox);
  const quantity = page.getByPlaceholder('Insira a quantidade');
  for (const way of INPUT_METHODS) {
    for (const [typed, shown] of [
      ['1.500', '1,500'],
      [',5', '0,5'],
      ['007', '7'],
    ] as const) {
      await quantity.fill('');
      await typeInto(quantity, typed, way);
      await expect(quantity, way).toHaveValue(shown);
    }
  }
});

const save = async (page: Page) => {
  await press(page, 'Salvar doação');
  await press(page, 'Sim, salvar');
};

/** After a try without an answer, the ERP is left some time to list its sale. */
const saveAgain = async (page: Page) => {
  await save(page);
  await page.clock.fastForward('00:15');
};

test('a donation without an answer is sent again only if the user doesn’t find it in the ERP', async ({
  page,
  sandbox,
  open,
}) => {
  await page.clock.install();
  await open('/tools/donnations');
  await expect(page.getByText('0000080130')).toBeVisible();
  await start(page, sandbox);
  await press(page, 'Adicionar');
  // The donation gets lost. A colleague on another phone gives something to the same beneficiary.
  const theirs = {
    idVdaAssist: '0000080199',
    beneficiary: LAST_DONATION.beneficiaryName,
    created_at: sandbox.clock.now(),
  };
  sandbox.mockResponse(CREATE, { status: 504, times: 1 });
  const repairList = sandbox.mockResponse(LIST, { status: 500 });
  await save(page);
  await expect(page.getByText('Um envio pode já estar registrado')).toBeVisible();
  await press(page, 'Dispensar');
  repairList();
  sandbox.mockResponse(LIST, {
    transform: ([newest, ...others]) => [{ ...newest, ...theirs }, newest, ...others],
  });
  await saveAgain(page);
  await expect(page.getByText('a venda 0000080199')).toBeVisible();
  expect(sandbox.received(CREATE)).toHaveLength(1);
  // Now the ERP takes the donation, but its answer gets lost.
  sandbox.mockResponse(CREATE, { status: 504, isProcessed: true, times: 1 });
  await press(page, 'Não, enviar novamente');
  await expect(page.getByText('Um envio pode já estar registrado')).toBeVisible();
  await saveAgain(page);
  await expect(page.getByText('já tem a venda 0000080131')).toBeVisible();
  await press(page, 'Sim, já está');
  await expect(page.getByRole('heading', { name: 'Doações' })).toBeVisible();
  const success = page.getByText('Doação enviada com sucesso.');
  await expect(success).toBeVisible();
  // The notice of the try without an answer must not be the one that is left.
  await page.clock.fastForward('00:06');
  await expect(success).toBeVisible();
  const sent = sandbox.received(CREATE);
  expect(sent).toHaveLength(2);
  expect(sent[1]?.body).toMatchObject({
    ...LAST_DONATION,
    store: 'B031',
    userAD: 'MARAUJO',
    products: [{ quantity: 1.5 }],
  });
});

test('a donation without an answer is asked about until the user has seen it in the list', async ({
  page,
  sandbox,
  open,
}) => {
  const backToList = async () => {
    await press(page, 'Tela anterior');
    await expect(page.getByLabel('CPF / CNPJ')).toBeVisible();
    await press(page, 'Tela anterior');
  };
  await page.clock.install();
  await open('/tools/donnations');
  await start(page, sandbox);
  await press(page, 'Adicionar');
  sandbox.mockResponse(CREATE, { status: 504, isProcessed: true, times: 1 });
  const repairList = sandbox.mockResponse(LIST, { status: 500 });
  await save(page);
  await press(page, 'Dispensar');
  await backToList();
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  await press(page, 'Dispensar');
  // The ERP is still making a sale of the donation.
  sandbox.mockResponse(LIST, { transform: ([, ...others]) => others, times: 1 });
  await press(page, 'Tentar novamente');
  await expect(page.getByText('0000080130')).toBeVisible();

  // The same goods again, for another beneficiary.
  await start(page, sandbox);
  await press(page, 'Adicionar');
  await press(page, 'Tela anterior');
  const another = { id: '11222333000181', cod: '0000410099', name: 'Creche Sol' };
  sandbox.mockResponse('GET /v1/donnation/findBeneficiary/*', { body: another });
  await page.getByLabel('CPF / CNPJ').fill(another.id);
  await page.getByLabel('CPF / CNPJ').press('Enter');
  await press(page, 'Atualizar dados');
  await saveAgain(page);
  await press(page, 'Dispensar');
  repairList();
  await save(page);
  const question = page.getByRole('dialog', { name: 'Esta doação já está registrada?' });
  await expect(question).toContainText(/a venda 0000080131.*para Lar São Vicente/);
  expect(sandbox.received(CREATE)).toHaveLength(1);
  await press(page, 'Dispensar');

  await backToList();
  await expect(page.getByText('0000080131')).toBeVisible();
  await start(page, sandbox);
  await press(page, 'Adicionar');
  await save(page);
  await expect(page.getByText('Número da Venda 80132')).toBeVisible();
});

test.describe('a donation list that stays open over night', () => {
  test.use({ now: '2026-03-02T19:00:00-03:00' });

  test('still begins a donation, though the ERP no longer lists the kinds of orders', async ({
    page,
    sandbox,
    open,
  }) => {
    const answered = () => page.waitForResponse(/checkTypeOrder/).then((it) => it.finished());
    const first = answered();
    await open('/tools/donnations');
    await first;
    sandbox.mockResponse(TYPES, { status: 403 });
    const refused = answered();
    await sleepUntil(page, sandbox.clock, '2026-03-03T06:30:00-03:00');
    await refused;
    await press(page, 'Nova doação');
    await page.getByText('Tipo de ordem').click();
    await expect(page.getByRole('dialog').getByRole('radio').first()).toBeVisible();
  });

  test('shows today’s donations when the user comes back to it', async ({
    page,
    sandbox,
    open,
  }) => {
    await open('/tools/donnations');
    await press(page, 'Nova doação');
    await expect(page.getByRole('button', { name: 'Pesquisar mercadoria' })).toBeVisible();
    await sleepUntil(page, sandbox.clock, '2026-03-03T06:30:00-03:00');
    sandbox.mockResponse(LIST, {
      transform: ([first]) => [{ ...first, beneficiary: 'Creche de hoje' }],
    });
    await page.goBack();
    await expect(page.getByText('Creche de hoje')).toBeVisible();
  });
});

test("a user who may not create the last donation's kind of order chooses another one", async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(TYPES, { body: [{ id: 'ZBRI', description: 'Brinde' }] });
  await open('/tools/donnations');
  await press(page, 'Nova doação');
  const goOn = page.getByRole('button', { name: 'Pesquisar mercadoria' });
  await expect(goOn).toBeDisabled();
  await page.getByText('Tipo de ordem').click();
  await page.getByRole('radio', { name: 'Brinde' }).click();
  await press(page, 'Aplicar');
  await expect(goOn).toBeEnabled();
  await expect(page.getByText('Brinde - ZBRI')).toBeVisible();
});

test('a donation that wasn’t sent is dropped by the next one, and by leaving the module', async ({
  page,
  sandbox,
  open,
}) => {
  const backTo = async (...buttons: string[]) => {
    for (const seen of buttons) {
      await press(page, 'Tela anterior');
      await expect(page.getByRole('button', { name: seen })).toBeVisible();
    }
  };
  // The last step back leads here.
  await open('/');
  await open('/tools/donnations');
  await start(page, sandbox);
  await press(page, 'Adicionar');
  await backTo('Atualizar dados', 'Nova doação');
  await start(page, sandbox);
  await press(page, 'Adicionar');
  await backTo('Atualizar dados', 'Nova doação');
  await press(page, 'Tela anterior');
  await expect(page.getByRole('button', { name: 'Nova doação' })).toBeHidden();
  await open('/tools/donnations/products');
  await expect(page.getByRole('heading', { name: 'Doações' })).toBeVisible();
});

test('a product that is found once the user has left the scanner doesn’t open', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/tools/donnations');
  await start(page, sandbox);
  await press(page, 'Adicionar');
  await press(page, 'Escanear mercadoria');
  await page.getByPlaceholder('Digite o código EAN').fill(String(sandbox.product('plain').ean));
  const late = sandbox.holdResponse('POST /v1/find/one');
  await press(page, 'Buscar');
  await late.arrived();
  await page.goBack();
  late.release();
  await waitForIdle(page, sandbox);
  await expect(page.getByRole('button', { name: 'Salvar doação' })).toBeEnabled();
});

test('a missing answer isn’t shown as a refusal, and the user can try again', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(LIST, { status: 500, times: 1 });
  sandbox.mockResponse(TYPES, { status: 504, times: 2 });
  await open('/tools/donnations');
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  await expect(page.getByText('Tudo em ordem')).toBeHidden();
  await press(page, 'Nova doação');
  await expect(page.getByText('Não foi possível consultar a sua permissão')).toBeVisible();
  await press(page, 'Tentar novamente');
  await expect(page.getByText('Número da Venda').first()).toBeVisible();
  sandbox.mockResponse(TYPES, { status: 403 });
  await open('/tools/donnations');
  await press(page, 'Nova doação');
  await expect(page.getByText('Você não possui permissão em SAP para criar NF')).toBeVisible();
});

test('a donation can be begun before the list has loaded, and a late beneficiary doesn’t replace a changed CPF', async ({
  page,
  sandbox,
  open,
}) => {
  const endSilence = sandbox.mockResponse(LIST, { failure: 'no response' });
  await open('/tools/donnations');
  await expect(page.getByText('Buscando...')).toBeVisible();
  // The second tap must not press a button of the next page.
  await page.getByRole('button', { name: 'Nova doação' }).dblclick({ delay: 60 });
  const goOn = page.getByRole('button', { name: 'Pesquisar mercadoria' });
  await expect(goOn).toBeVisible();

  const found = sandbox.holdResponse('GET /v1/donnation/findBeneficiary/*');
  await press(page, 'Buscar beneficiário');
  await found.arrived();
  // The last donation's beneficiary may be gone by now.
  await expect(goOn).toBeDisabled();
  const number = page.getByLabel('CPF / CNPJ');
  await number.press('Enter');
  await number.fill('1122233300018');
  await number.press('Enter');
  await number.fill('11.222.333/0001-81');
  await expect(number).toHaveValue('11222333000181');
  await number.fill('11.222.333/0001-815');
  await expect(number).toHaveValue('11222333000181');
  await number.fill('52998224725');
  // The answer for the first number comes only now.
  found.releaseOne(0);
  await expect(page.getByRole('button', { name: 'Buscar beneficiário' })).toBeEnabled();
  await expect(page.getByText(LAST_DONATION.beneficiaryName)).toBeHidden();
  await expect(goOn).toBeDisabled();
  // Where the button is locked, so is "Enter".
  expect(found.requests).toHaveLength(1);
  endSilence();
});

test('an answer without a body means that there are no donations', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(LIST, { body: '' });
  await open('/tools/donnations');
  await expect(page.getByText('Tudo em ordem')).toBeVisible();
});

test.describe('a user without a store', () => {
  test.use({ person: 'newcomer' });

  test('has no donations, and waits for none', async ({ page, open, sandbox }) => {
    await open('/tools/donnations');
    await expect(page.getByText('Não há doações pendentes de envio')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Nova doação' })).toBeHidden();
    expect(sandbox.received(LIST)).toEqual([]);
  });
});
