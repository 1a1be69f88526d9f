import {
  expect,
  INPUT_METHODS,
  isUncovered,
  type Page,
  PHONES_WITH_KEYBOARD,
  showKeyboard,
  sleepUntil,
  test,
  typeInto,
} from '@sandbox/test';

const TYPES = 'GET /svc/voucher/voucher/types';
const ISSUE = 'POST /svc/voucher/voucher';
/** Also matches the calls for the types, whose address begins like this one. */
const LIST = 'GET /svc/voucher/voucher';
const CPF = '52998224725';

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

/** Counts 100 coins of 1 real, and goes on to the summary. */
async function countHundred(page: Page) {
  await page.getByPlaceholder('Digite', { exact: true }).last().fill('100');
  // The second tap must not press the main button of the next page, which is in the same place.
  await page.getByRole('button', { name: 'Salvar' }).dblclick({ delay: 60 });
}

test('voucher types can load late, and a lost answer leads to no second voucher', async ({
  page,
  sandbox,
  open,
}) => {
  const types = sandbox.holdResponse(TYPES);
  // A reload has forgotten the customer: there is nothing to confirm.
  await open('/exchange-currency/summary');
  await press(page, 'Confirmar');
  await page.getByPlaceholder('Digite o CPF do cliente').fill(CPF);
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  types.release();
  await page.getByRole('radio', { name: 'Cupom na próxima compra' }).click();
  await press(page, 'Continuar');
  await countHundred(page);
  await expect(page.getByText('Total cupom: R$ 102,00')).toBeVisible();
  // The service issues the voucher, but its answer gets lost, and the voucher can't be looked for.
  sandbox.mockResponse(ISSUE, { status: 504, isProcessed: true, times: 1 });
  const mend = sandbox.mockResponse(LIST, { status: 500 });
  await press(page, 'Confirmar');
  await expect(page.getByText('O cupom pode já ter sido criado')).toBeVisible();
  mend();

  // The operator begins anew while the customer waits, and doesn't choose the type again.
  sandbox.mockResponse(TYPES, { status: 500, times: 1 });
  await open('/exchange-currency');
  await page.getByPlaceholder('Digite o CPF do cliente').fill(CPF);
  await press(page, 'Tentar novamente');
  await press(page, 'Continuar');
  await countHundred(page);
  await press(page, 'Confirmar');
  await expect(page.getByText('Um cupom de R$ 102,00 já foi criado')).toBeVisible();
  const [issued, second] = sandbox.received(ISSUE);
  expect(second).toBeUndefined();
  expect(issued?.body).toMatchObject({ cpf: CPF, store: 'B031', totalVoucherValue: '102.00' });
  await press(page, 'Confirmar');
  await expect(page.getByText('O cupom foi criado com sucesso')).toBeVisible();
  await expect(page.getByPlaceholder('Digite o CPF do cliente')).toHaveValue('');
  await expect(page.getByText('Tipo de cupom')).toBeHidden();

  // Issued a moment ago: today belongs to the period.
  await open('/exchange-currency/management');
  await expect(page.getByText('R$ 102,00')).toBeVisible();
});

test('a refused CPF gets no voucher, and once corrected it begins with the first type again', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse('POST /svc/voucher/user/valid-cpf', { status: 504, times: 1 });
  await open('/exchange-currency');
  const number = page.getByPlaceholder('Digite o CPF do cliente');
  await number.pressSequentially('52998224724');
  const next = page.getByRole('radio', { name: 'Cupom na próxima compra' });
  await next.click();
  await press(page, 'Continuar');
  await expect(page.getByText('Não foi possível validar o CPF')).toBeVisible();
  await press(page, 'Continuar');
  await expect(page.getByText('CPF informado inválido')).toBeVisible();
  await press(page, 'Voltar');
  for (const key of ['End', 'Backspace', 'Backspace']) await number.press(key);
  await expect(next).toBeChecked();
  await number.pressSequentially('25');
  await expect(next).not.toBeChecked();
  await next.click();
  await press(page, 'Continuar');
  await expect(page.getByText('Cupom na próxima compra')).toBeVisible();
  await expect(page).toHaveURL(/setup-currenries/);
});

for (const way of INPUT_METHODS) {
  test(`a whole CPF gets its points, ${way}, and no further digit`, async ({
    page,
    sandbox,
    open,
  }) => {
    await open('/exchange-currency');
    const number = page.getByPlaceholder('Digite o CPF do cliente');
    await typeInto(number, CPF, way);
    await expect(number).toHaveValue('529.982.247-25');
    await typeInto(number, '1', way);
    await expect(number).toHaveValue('529.982.247-25');
    await press(page, 'Continuar');
    await expect(page.getByText('529.982.247-25')).toBeVisible();
    expect(sandbox.received('POST /svc/voucher/user/valid-cpf')[0]?.body.cpf).toBe(CPF);

    await open('/exchange-currency/management');
    const search = page.getByPlaceholder('Buscar');
    const asked = () => sandbox.received(LIST).map(({ query }) => query.search);
    await typeInto(search, '529.982.247-25 ', way);
    await expect.poll(asked).toContain('529.982.247-25');
  });
}

test('a voucher opens although the service sends an empty coin and figures as texts', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(LIST, {
    // Only the call for the vouchers asks for pictures. The call for the types stays as it is.
    when: ({ query }) => query.imgs !== undefined,
    transform: ([{ coins, ...first }]) => {
      const texts = coins.map((coin: object) => ({ ...coin, units: '3', calculatedValue: '1.50' }));
      return [{ ...first, status: '0', coins: [null, ...texts] }];
    },
  });
  await open('/exchange-currency/management');
  await page.getByText(/^Cupom \d/).click();
  // Five kinds of coins at 1.50 each. The empty one is left out.
  await expect(page.getByText('Total: R$ 7,50')).toBeVisible();
});

test('a tab that is chosen again shows its vouchers at once, and no list is called empty before the service has answered', async ({
  page,
  sandbox,
  open,
}) => {
  // None is used yet, so the second tab has nothing to show.
  sandbox.mockResponse(LIST, {
    transform: (list) => list.map((it: object) => ({ ...it, status: 0 })),
  });
  await open('/exchange-currency/management');
  const vouchers = page.getByText(/^Cupom \d/);
  await expect(vouchers.first()).toBeVisible();
  const slow = sandbox.holdResponse(LIST);
  await page.getByRole('tab', { name: 'Utilizado' }).click();
  await slow.arrived();
  await expect(vouchers).toHaveCount(0);
  await expect(page.getByText('Nenhum resultado')).toBeHidden();
  await page.getByRole('tab', { name: 'Validado' }).click();
  await expect(vouchers.first()).toBeVisible();
  slow.release();
});

test("vouchers and rates are loaded only when the user's store is known", async ({
  page,
  sandbox,
  open,
}) => {
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  await open('/exchange-currency/management');
  await rights.arrived();
  await expect(page.getByPlaceholder('Buscar')).toBeVisible();
  rights.release();
  await expect(page.getByText(/^Cupom \d/).first()).toBeVisible();
  // The vouchers are asked for by the store, the types with their rates by its banner.
  const asked = sandbox.received(LIST).map(({ query }) => query.store ?? query.flagId);
  expect(asked.sort()).toEqual(['3', 'B031']);
});

test.describe('while another store is chosen', () => {
  test.use({ store: 'B034' });

  test('the vouchers are still those of the user’s own store', async ({ page, sandbox, open }) => {
    await open('/exchange-currency/management');
    await expect(page.getByText(/^Cupom \d/).first()).toBeVisible();
    await expect(page.getByRole('banner')).toContainText('B034');
    expect(sandbox.received(LIST).map(({ query }) => query.store)).toContain('B031');
  });
});

test('a slow answer doesn’t replace that of a newer search, and the stored list is shown until the service has answered', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/exchange-currency/approve');
  await expect(page.getByText('Cupom 30').first()).toBeVisible();
  const slow = sandbox.holdResponse(LIST, ({ query }) => query.search === '3');
  await page.getByPlaceholder('Buscar').fill('3');
  await page.getByPlaceholder('Buscar').fill('30495');
  await expect(page.getByText('1 resultado encontrado')).toBeVisible();
  slow.release();
  await expect(page.getByText('1 resultado encontrado')).toBeVisible();
  sandbox.mockResponse(LIST, { status: 500 });
  // What was found for one search is no answer to the next.
  await page.getByPlaceholder('Buscar').fill('30494');
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  await expect(page.getByText('encontrado')).toBeHidden();
  const failure = sandbox.holdResponse(LIST);
  await open('/exchange-currency/approve');
  await expect(page.getByText('Cupom 30495')).toBeVisible();
  // It is what the search has found, not what the chosen period has.
  failure.release();
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  await expect(page.getByText('Cupom 30495')).toBeHidden();
  const secondFailure = sandbox.holdResponse(LIST);
  await press(page, 'Tentar novamente');
  await secondFailure.arrived();
  await expect(page.getByText('Cupom 30495')).toBeHidden();
  secondFailure.release();
  await open('/exchange-currency/management');
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
});

test('after a look at one customer’s voucher, the next customer’s CPF is typed into an empty field', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/exchange-currency/approve');
  const search = page.getByPlaceholder('Buscar');
  await search.pressSequentially('30495');
  await expect(page.getByText('1 resultado encontrado')).toBeVisible();
  await page.getByText('Cupom 30495').click();
  await expect(page.getByRole('heading', { name: 'Cupom 30495' })).toBeVisible();
  await press(page, 'Tela anterior');
  await search.pressSequentially(CPF);
  const asked = () => sandbox.received(LIST).map(({ query }) => query.search);
  await expect.poll(asked).toContain(CPF);
});

test.describe('a service desk that stays in the module', () => {
  test.use({ now: '2026-03-02T19:00:00-03:00' });

  test('pays the rate of the day, also for a type that was chosen the evening before', async ({
    page,
    sandbox,
    open,
  }) => {
    await open('/exchange-currency');
    await page.getByPlaceholder('Digite o CPF do cliente').fill(CPF);
    await page.getByRole('radio', { name: 'Cupom na próxima compra' }).click();
    await press(page, 'Continuar');
    await countHundred(page);
    await expect(page.getByText('Total cupom: R$ 102,00')).toBeVisible();
    sandbox.mockResponse(TYPES, {
      transform: (types) => types.map((it: object) => ({ ...it, tax: 105 })),
    });
    // The first call of the morning fails, and the app asks again by itself.
    sandbox.mockResponse(TYPES, { status: 503, times: 1 });
    const refused = page.waitForResponse((it) => it.status() === 503);
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await (await refused).finished();
    await page.clock.runFor(60_000);
    await expect(page.getByText('Total cupom: R$ 105,00')).toBeVisible();
    await press(page, 'Confirmar');
    await expect(page.getByText('O cupom foi criado com sucesso')).toBeVisible();
    expect(sandbox.received(ISSUE)[0]?.body).toMatchObject({ totalVoucherValue: '105.00' });
  });

  test('has the vouchers of the new day in its list', async ({ page, sandbox, open }) => {
    await open('/exchange-currency/management');
    await expect(page.getByText('25/02/2026 - 02/03/2026')).toBeVisible();
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await expect(page.getByText('26/02/2026 - 03/03/2026')).toBeVisible();
    const asked = () => sandbox.received(LIST).map(({ query }) => query.final);
    await expect.poll(asked).toContain('2026-03-04T02:59:59.999Z');
  });
});

for (const [phone, { keyboard, ...size }] of Object.entries(PHONES_WITH_KEYBOARD)) {
  test.describe(`on ${phone}`, () => {
    test.use({ viewport: size });

    test('no notice lies over the coins that are being typed', async ({ page, open }) => {
      await open('/exchange-currency');
      await page.getByPlaceholder('Digite o CPF do cliente').fill(CPF);
      await press(page, 'Continuar');
      const coins = page.getByPlaceholder('Digite', { exact: true });
      await expect(page.getByText('CPF validado com sucesso')).toBeVisible();
      for (const field of [coins.last(), coins.first()]) {
        await field.click();
        await showKeyboard(page, keyboard);
        await field.pressSequentially('1');
        expect(await isUncovered(field)).toBe(true);
      }
    });
  });
}
