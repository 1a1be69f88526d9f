import {
  button,
  clickButton,
  expect,
  INPUT_METHODS,
  isUncovered,
  PHONES_WITH_KEYBOARD,
  showKeyboard,
  test,
  typeInto,
} from '@sandbox/test';
import { aRecord } from '../testing/a-line';
import { CONSULT, count, HUB, openProduct, quantity, REFUSE, search } from './receipt';

test.beforeEach(({ open }) => open('/receiving-merchandise'));

test('the user is told when the refusal of an invoice fails, and the count is kept', async ({
  page,
  sandbox,
}) => {
  sandbox.mockResponse('GET /order/refusal/reason', { status: 500, times: 1 });
  // The newest fault comes first: the first refusal gets no answer (504), the second one fails, the third one works.
  sandbox.mockResponse(REFUSE, { status: 500, times: 1 });
  sandbox.mockResponse(REFUSE, { status: 504, times: 1 });
  await page.clock.install();
  for (const outcome of [
    'Não houve confirmação do serviço. A contagem está guardada: busque a nota novamente.',
    'Não foi possível processar a nota fiscal!',
    'Nota fiscal rejeitada com sucesso!',
  ]) {
    await page.goto('/receiving-merchandise');
    await search(page, '4500081201', '88431');
    await clickButton(page, 'Recusar NF');
    // The reasons can't be loaded at the first try.
    const retry = page.getByRole('button', { name: 'Tentar novamente' });
    const reason = page.getByRole('button', { name: 'Avaria no transporte' });
    await expect(retry.or(reason)).toBeVisible();
    if (await retry.isVisible()) await retry.click();
    await page.getByPlaceholder('Buscador').fill('avaria');
    await reason.click();
    await clickButton(page, 'Confirmar');
    await expect(page.getByText(outcome)).toBeVisible();
    expect(new URL(page.url()).pathname).toBe(HUB);
    if (outcome.startsWith('Não houve')) {
      // There is time to read what is left to do.
      await page.clock.runFor(10_000);
      await expect(page.getByText(outcome)).toBeVisible();
    }
    // The service keeps the count until the invoice is refused.
    if (!outcome.endsWith('sucesso!')) expect(sandbox.received('DELETE /remove')).toEqual([]);
  }
  expect(sandbox.received(REFUSE)[2]?.body).toMatchObject({
    refusalReasonCode: '0001',
    user: sandbox.person('manager').login.toUpperCase(),
  });
});

test('only the invoice whose numbers are on the screen is counted or refused', async ({ page }) => {
  await search(page, '4500081201', '88431');
  const number = page.getByPlaceholder('Número da nota fiscal');
  await number.fill('88434');
  await expect(button(page, 'Buscar')).toBeVisible();
  await expect(button(page, 'Recusar NF')).toBeHidden();
  // Without reception a second search would fail, so the old numbers must bring the invoice back.
  await number.fill('88431');
  await expect(button(page, 'Recusar NF')).toBeVisible();
});

test('a count can be reset by users with that right, even if they type the number with leading zeros', async ({
  page,
  sandbox,
}) => {
  await search(page, '4500081201', '88431');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '24');
  await expect.poll(() => sandbox.received('POST /store')).toHaveLength(1);
  await page.goto('/receiving-merchandise');
  await page.getByPlaceholder('Número do pedido').fill('4500081201');
  await expect(page.getByRole('button', { name: 'Reiniciar' })).toBeDisabled();
  await page.getByPlaceholder('Número da nota fiscal').fill('0088431');
  await clickButton(page, 'Reiniciar');
  await expect(page.getByText('Histórico resetado com sucesso !')).toBeVisible();
  await clickButton(page, 'Reiniciar');
  await expect(page.getByText('Não há histórico de contagem')).toBeVisible();
});

for (const way of INPUT_METHODS) {
  test(`an invoice is searched by its numbers as they were typed, ${way}`, async ({
    page,
    sandbox,
  }) => {
    await typeInto(page.getByPlaceholder('Número do pedido'), '4500081201 ', way);
    await typeInto(page.getByPlaceholder('Número da nota fiscal'), '000088431', way);
    await clickButton(page, 'Buscar');
    await clickButton(page, 'Contar');
    await expect
      .poll(() => sandbox.received(CONSULT)[0]?.body.params)
      .toMatchObject({
        invoiceNumber: '000088431',
        purchaseNumber: '4500081201',
      });
    const { ean } = sandbox.product('plain');
    await openProduct(page, String(ean).replace(/^(.)(.{6})/, '$1 $2 '));
    await typeInto(quantity(page), '1.200', way);
    await expect(page.getByText('1200 itens coletados')).toBeVisible();
  });
}

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('of a scanned access key the invoice’s number is taken, any other code as it is', async ({
    page,
    phone,
  }) => {
    for (const [code, number] of [
      ['35260712ABC34501DE35550010000884311123456780', '88431'],
      ['000088431', '000088431'],
    ] as const) {
      await page.getByRole('button', { name: 'Escanear código' }).last().click();
      await phone.scan(code);
      await expect(page.getByPlaceholder('Número da nota fiscal')).toHaveValue(number);
    }
  });
});

test('an invoice that cannot be read or counted is not opened', async ({ page, sandbox }) => {
  const searchFor = async (order: string, invoice: string) => {
    await page.getByPlaceholder('Número do pedido').fill(order);
    await page.getByPlaceholder('Número da nota fiscal').fill(invoice);
    await clickButton(page, 'Buscar');
  };
  await searchFor('4500079515', '55203');
  await expect(page.getByText('Nota fiscal já foi finalizada!')).toBeVisible();
  sandbox.mockResponse(CONSULT, { status: 504, times: 1 });
  await searchFor('4500081201', '88431');
  await expect(page.getByText('Não foi possível consultar a nota fiscal')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Buscar' })).toBeEnabled();
});

test('if the app restarts right after an invoice was found, it doesn’t show the counts of the invoice before', async ({
  page,
}) => {
  await page.clock.install();
  await page.reload();
  await expect(page.getByPlaceholder('Número do pedido')).toBeVisible();
  // These counts were left by an app that ended while it counted another invoice.
  await page.evaluate(
    (counts) => localStorage.setItem('CapacitorStorage.@RMCountedProds', counts),
    JSON.stringify([aRecord(1), aRecord(2)]),
  );
  // The clock stands still: the app can't write later what it should have written at once.
  await page.clock.pauseAt(Date.now() + 1000);
  await search(page, '4500081201', '88431');
  await page.goto('/receiving-merchandise/inventory-listing');
  await page.clock.resume();
  await expect(page.getByText('0 Itens por resolver')).toBeVisible();
});

test('the search waits until the user’s own store is known', async ({ page, sandbox }) => {
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  await page.reload();
  await page.getByPlaceholder('Número do pedido').fill('4500081201');
  await page.getByPlaceholder('Número da nota fiscal').fill('88431');
  await expect(page.getByRole('button', { name: 'Buscar' })).toHaveAttribute('aria-busy');
  rights.release();
  await clickButton(page, 'Buscar');
  await expect(page.getByRole('button', { name: 'Contar', exact: true })).toBeVisible();
});

test.describe('while another store than the user’s own is chosen', () => {
  test.use({ store: 'B034' });
  test('no invoice can be counted', async ({ page, sandbox }) => {
    await page.getByPlaceholder('Número do pedido').fill('4500081310');
    await page.getByPlaceholder('Número da nota fiscal').fill('88440');
    await clickButton(page, 'Buscar');
    await expect(page.getByText('Você não está na sua loja principal.')).toBeVisible();
    expect(sandbox.received(CONSULT)).toEqual([]);
  });
});

test('the next product is one tap away while the keyboard is up', async ({ page, sandbox }) => {
  await search(page, '4500081201', '88431');
  await clickButton(page, 'Contar');
  await openProduct(page, sandbox.product('plain').ean);
  await quantity(page).fill('24');
  await showKeyboard(page, PHONES_WITH_KEYBOARD['a usual phone'].keyboard);
  await expect.poll(() => isUncovered(button(page, 'Contar próximo'))).toBe(true);
});

for (const [phone, { keyboard, ...size }] of Object.entries(PHONES_WITH_KEYBOARD)) {
  test.describe(`on ${phone}`, () => {
    test.use({ viewport: size });

    test('the keyboard covers neither of the two fields', async ({ page }) => {
      const header = page.getByRole('heading', { name: 'Recebimento de mercadoria' });
      for (const name of ['Número da nota fiscal', 'Número do pedido']) {
        const field = page.getByPlaceholder(name);
        await field.click();
        await showKeyboard(page, keyboard);
        await expect.poll(() => isUncovered(field)).toBe(true);
        await showKeyboard(page, 0);
        await expect(header).toBeInViewport();
      }
    });
  });
}
