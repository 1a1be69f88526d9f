import type { Sandbox } from '@sandbox';
import { expect, type Page, prepareDatabaseLoss, sleepUntil, test } from '@sandbox/test';

const LOOK_UP = 'POST /v1/validity-brigade/brigade/validate';
const INSERT = 'POST /v1/validity-brigade/brigade/insert';
const REMOVE = 'POST /v1/validity-brigade/brigade/update';

// Ten at night in the store: in UTC the next day has begun.
test.use({ now: '2026-03-11T01:00:00Z' });

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).first().click();
const quantity = (page: Page) =>
  page.getByRole('group', { name: 'Quantidade' }).getByRole('textbox');
const dates = (page: Page) => page.getByRole('button', { name: 'Remover' });

async function find(page: Page, sandbox: Sandbox, product: Parameters<Sandbox['product']>[0]) {
  await page.getByPlaceholder('Digite o código EAN').fill(String(sandbox.product(product).ean));
  await press(page, 'Buscar');
}

/** Opens a product on the sales floor, where the ERP has two dates of it. */
async function openInHall(page: Page, sandbox: Sandbox) {
  await page.goto('/tools/validity-brigade');
  await press(page, 'Salão');
  await find(page, sandbox, 'plain');
}

async function count(page: Page, day: string, units: string) {
  await page.getByRole('button', { name: 'Data de validade' }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: day }).first().click();
  await press(page, 'Confirmar');
  await quantity(page).fill(units);
}

test('one product after the other is counted, and what was counted stays on the device', async ({
  page,
  sandbox,
}) => {
  await openInHall(page, sandbox);
  await expect(page.getByText('Brigada de validade - Salão')).toBeVisible();
  await expect(page.getByRole('banner')).toContainText(`SKU ${sandbox.product('plain').sku}`);
  await expect(dates(page)).toHaveCount(2);
  await expect(page.getByRole('button', { name: 'Incluir produto' })).toBeDisabled();
  await count(page, '28', '12');
  // The scanner opens without a dialog, and what was entered is still there on the way back.
  await press(page, 'Escanear outro produto');
  await expect(page.getByPlaceholder('Digite o código EAN')).toBeVisible();
  await page.goBack();
  await press(page, 'Incluir produto');
  await press(page, 'Incluir e escanear outro produto');
  await find(page, sandbox, 'onOffer');
  expect(sandbox.received(INSERT)[0]?.body.params).toMatchObject({
    I_DATA: '20260310',
    I_EAN11: String(sandbox.product('plain').ean),
    I_LOCAL: 'S',
    I_QUANTIDADE: '12',
    I_VALIDADE: '20260328',
  });

  // The ERP marks the next product for a lower price.
  await expect(page.getByText('SIM')).toBeVisible();
  await expect(quantity(page)).toHaveValue('12');
  await dates(page).first().click();
  await press(page, 'Sim, remover');
  await expect(page.getByText('Brigada removida com sucesso')).toBeVisible();
  await expect(dates(page)).toHaveCount(1);

  sandbox.mockResponse(INSERT, { status: 500 });
  await press(page, 'Incluir produto');
  // Date and quantity are still those of the product before.
  await expect(page.getByRole('dialog')).toContainText('quantidade 12, validade 28/03/2026');
  await press(page, 'Sim, incluir e escolher um novo local');
  await expect(page.getByText('Erro ao armazenar os dados')).toBeVisible();
  await press(page, 'Itens Coletados');
  await expect(dates(page)).toHaveCount(4);
  // The ERP refuses the first removal, so all four dates are left.
  sandbox.mockResponse(REMOVE, { status: 500, times: 1 });
  for (const left of [4, 3]) {
    await dates(page).first().click();
    await press(page, 'Sim, remover');
    await expect(dates(page)).toHaveCount(left);
    await expect(page.getByRole('dialog')).toBeHidden();
  }

  // Another place is counted from the start.
  await press(page, 'Tela anterior');
  await press(page, 'Depósito');
  await find(page, sandbox, 'plain');
  await expect(quantity(page)).toHaveValue('0');
});

test('dates that are added after an iPhone has closed its databases are there at the next start', async ({
  page,
  context,
  sandbox,
}) => {
  const loseDatabases = await prepareDatabaseLoss(page);
  await openInHall(page, sandbox);
  await expect(dates(page)).toHaveCount(2);
  await loseDatabases();
  await count(page, '28', '12');
  await press(page, 'Incluir produto');
  await press(page, 'Sim, incluir e escolher um novo local');
  const nextStart = await context.newPage();
  await expect(async () => {
    await nextStart.goto('/tools/validity-brigade/collected-items');
    await expect(nextStart.getByText('28/03/2026')).toBeVisible({ timeout: 5000 });
  }).toPass();
});

test('while the page is refreshed, a removed date doesn’t come back, and an added one doesn’t disappear', async ({
  page,
  sandbox,
}) => {
  await openInHall(page, sandbox);
  await expect(dates(page)).toHaveCount(2);

  // On the first morning the ERP lists one more date. On the second morning that date is gone again.
  const morning = sandbox.holdResponse(LOOK_UP);
  sandbox.mockResponse(LOOK_UP, {
    times: 1,
    transform: ({ ET_LISTA: [first, second], ...product }) => ({
      ...product,
      ET_LISTA: [first, second, { ...first, HORA: '070000', VALIDADE: '20260501' }],
    }),
  });
  await sleepUntil(page, sandbox.clock, '2026-03-11T10:00:00Z');
  await morning.arrived();
  await dates(page).first().click();
  await press(page, 'Sim, remover');
  await expect(dates(page)).toHaveCount(1);
  morning.release();
  await expect(page.getByText('01/05/2026')).toBeVisible();
  await expect(dates(page)).toHaveCount(2);

  const next = sandbox.holdResponse(LOOK_UP);
  await sleepUntil(page, sandbox.clock, '2026-03-12T10:00:00Z');
  await next.arrived();
  await count(page, '28', '12');
  await press(page, 'Incluir produto');
  await press(page, 'Incluir e escanear outro produto');
  await next.arrived(2);
  // The answer to the second call comes first.
  for (const place of [1, 0]) {
    const answer = page.waitForResponse(/brigade.validate/);
    next.releaseOne(place);
    await (await answer).finished();
  }
  await page.goBack();
  await expect(page.getByText('01/05/2026')).toBeHidden();
  await expect(dates(page)).toHaveCount(2);

  // The device remembers each date that it has seen, except for the removed one.
  await press(page, 'Tela anterior');
  await press(page, 'Itens Coletados');
  await expect(dates(page)).toHaveCount(3);
});

test('a new date joins the open list as soon as a slow ERP lists it', async ({ page, sandbox }) => {
  await openInHall(page, sandbox);
  await count(page, '28', '12');
  const slow = sandbox.holdResponse(LOOK_UP);
  await press(page, 'Incluir produto');
  await press(page, 'Sim, incluir e escolher um novo local');
  await press(page, 'Itens Coletados');
  await slow.arrived();
  await expect(dates(page)).toHaveCount(2);
  slow.release();
  await expect(dates(page)).toHaveCount(3);
  await expect(page.getByText('28/03/2026')).toBeVisible();
  // The new date is in the first row now.
  await dates(page).first().click();
  await expect(page.getByRole('dialog')).toContainText('quantidade 12, validade 28/03/2026');
  await press(page, 'Sim, remover');
  await expect(dates(page)).toHaveCount(2);
  await expect(page.getByText('28/03/2026')).toBeHidden();
});

test('a date shows once the ERP lists it, even if the answer about the next one never comes', async ({
  page,
  sandbox,
}) => {
  await openInHall(page, sandbox);
  await expect(dates(page)).toHaveCount(2);
  const slow = sandbox.holdResponse(LOOK_UP);
  for (const [place, day] of ['28', '29'].entries()) {
    await count(page, day, '12');
    await press(page, 'Incluir produto');
    await press(page, 'Incluir e escanear outro produto');
    await slow.arrived(place + 1);
    await expect(page.getByPlaceholder('Digite o código EAN')).toBeVisible();
    await page.goBack();
  }
  slow.releaseOne(0);
  await expect(page.getByText('28/03/2026')).toBeVisible();
});

test('the user can scan before their rights are known', async ({ page, sandbox }) => {
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  await openInHall(page, sandbox);
  await expect(page.getByText('Brigada de validade - Salão')).toBeVisible();
  rights.release();
});

test('a product whose dates can not be read says so in the scanner', async ({
  page,
  sandbox,
  open,
}) => {
  for (const failure of [{ status: 500 }, { status: 200, body: '' }]) {
    sandbox.mockResponse(LOOK_UP, failure);
    await open('/tools/validity-brigade');
    await press(page, 'Depósito');
    await find(page, sandbox, 'plain');
    await expect(page.getByRole('dialog')).toContainText('Erro ao consultar brigada de validade');
    await expect(page.getByText('status code')).toBeHidden();
  }
});

test('thousands of entries don’t slow the page down', async ({ page, sandbox, open }) => {
  const COLLECTEDS = Array.from({ length: 9000 }, (_, i) => ({
    DATA: '20260301',
    HORA: String(100_000 + i),
    SKU: String(i),
    LOJA: i % 3 ? 'B034' : 'B031',
    QUANTIDADE: '1.500',
    VALIDADE: '20260401',
    DESCMERCA: `PRODUTO ${i}`,
  }));
  await page.addInitScript((held) => {
    const key = 'CapacitorStorage.@validityBrigade';
    if (!localStorage.getItem(key)) localStorage.setItem(key, held);
  }, JSON.stringify({ COLLECTEDS }));
  await open('/tools/validity-brigade/collected-items');
  await expect(page.getByText('PRODUTO 0', { exact: true })).toBeVisible();
  await expect(page.getByText('1,5', { exact: true }).first()).toBeVisible();
  expect(await dates(page).count()).toBeLessThan(40);

  await openInHall(page, sandbox);
  await expect(dates(page)).toHaveCount(2);
});
