import type { Sandbox } from '@sandbox';
import { expect, type Page, sleepUntil, test, waitForIdle } from '@sandbox/test';
import { findAuditedItems } from '../../../sandbox/services/audited-items';

const HOME = '/tools/price-audit';
const RECORD = 'POST /create';
const BREAD = '7899428000104';
const BANANA = '7899835000117';

const press = (page: Page, name: string) => page.getByRole('button', { name }).last().click();

/** The line above the list, when each item of the service is in it. */
const wholeList = (page: Page, { world }: Sandbox) =>
  page.getByText(`${findAuditedItems(world, 'B031').length} itens`);

async function readTag(page: Page, code: string) {
  await press(page, 'Auditar produto');
  await press(page, 'Escanear etiqueta');
  await typeTag(page, code);
}

async function typeTag(page: Page, code: string) {
  await page.getByPlaceholder('Digite o número da etiqueta').fill(code);
  await page.keyboard.press('Enter');
}

test('a shelf tag is compared with the tills, and what follows is marked on its item', async ({
  page,
  sandbox,
  open,
}) => {
  await open(HOME);
  await expect(wholeList(page, sandbox)).toBeVisible();
  await readTag(page, '7 899428 000104 001299');
  await expect(page.getByText('Preço regular')).toBeVisible();
  expect(sandbox.received(RECORD)[0]?.body).toMatchObject({
    EAN11: BREAD,
    OLD: '12.99',
    PRICE_DIVERGENCE: true,
  });

  await press(page, 'Reabastecer');
  await press(page, 'Criar tarefa');
  await press(page, 'Confirmar');
  await expect(page.getByText('Tarefa criada com sucesso.')).toBeVisible();
  await press(page, 'Tela anterior');
  await expect(wholeList(page, sandbox)).toBeVisible();
  await expect(page.getByRole('listitem').first()).toContainText('Reabastecimento');

  await readTag(page, `${BREAD}001299`);
  await expect(page.getByText('Produto já auditado')).toBeVisible();
  expect(sandbox.received(RECORD)).toHaveLength(1);

  // The service records the next item, but its answer gets lost.
  sandbox.mockResponse(RECORD, { status: 504, isProcessed: true });
  await press(page, 'Repetir');
  await typeTag(page, `${BANANA}000639`);
  await expect(page.getByText('Preço regular')).toBeVisible();
  await expect(page.getByText(/^\d+,\d{3}\sKG$/)).toBeVisible();
  expect(sandbox.received(RECORD)).toHaveLength(2);
});

test('an item isn’t marked for a task that was open before', async ({ page, sandbox, open }) => {
  sandbox.mockResponse('POST /v1/inject/rg', { status: 409 });
  await open(HOME);
  const row = page.getByRole('listitem').nth(1);
  await row.getByRole('button').last().click();
  await press(page, 'Reabastecer');
  await press(page, 'Criar tarefa');
  await press(page, 'Confirmar');
  await expect(page.getByText('Já há uma tarefa pendente')).toBeVisible();
  expect(sandbox.received('POST /update/*')).toEqual([]);
});

test('an item of the list opens once its product is there, and the list stays after a failure', async ({
  page,
  sandbox,
  open,
}) => {
  const list = sandbox.holdResponse('GET /svc/audited/find/*');
  await open('/menu/tools/gondola-management');
  await press(page, 'Auditoria de Preço');
  await list.arrived();
  await expect(page.getByText('Buscando...')).toBeVisible();
  list.release();
  await expect(wholeList(page, sandbox)).toBeVisible();

  const row = page.getByRole('listitem').first().getByRole('button').last();
  const recover = sandbox.mockResponse('POST /v1/find/one', { status: 500 });
  await row.click();
  await expect(page.getByText('Houve um erro ao consultar o produto')).toBeVisible();
  await expect(wholeList(page, sandbox)).toBeVisible();
  recover();
  const product = sandbox.holdResponse('POST /v1/find/one');
  await row.click();
  await product.arrived();
  await expect(page.getByText('Buscando novos dados...')).toBeVisible();
  await expect(wholeList(page, sandbox)).toBeVisible();
  product.release();
  await expect(page.getByText('Preço regular')).toBeVisible();

  // Who has left by the time of the answer isn't led to the product.
  await press(page, 'Tela anterior');
  const late = sandbox.holdResponse('POST /v1/find/one');
  await row.click();
  await late.arrived();
  await page.goBack();
  late.release();
  await expect(page.getByText('Buscando novos dados...')).toBeHidden();
  await waitForIdle(page, sandbox);
  await expect(page).toHaveURL(/gondola-management$/);
});

test.describe('with slow tills', () => {
  test.use({ now: '2026-03-02T09:30:00-03:00' });

  test('a product is recorded, and an item is opened, only with their price', async ({
    page,
    sandbox,
    open,
  }) => {
    const { ean } = sandbox.product('tillPriceDiffers');
    const slow = 'POST /consult/item';
    const tills = sandbox.holdResponse(slow);
    const difference = page.getByText('O preço ERP é diferente do preço PDV.');
    await open(HOME);
    await press(page, 'Auditar produto');
    await press(page, 'Escanear EAN');
    await page.getByPlaceholder('Digite o código EAN').fill(`${ean} `);
    await press(page, 'Buscar');
    await tills.arrived();
    await page.clock.runFor(50_000);
    tills.release();
    await expect(difference).toBeVisible();
    expect(sandbox.received(RECORD)[0]?.body).toMatchObject({ PRICE_DIVERGENCE: true });

    await press(page, 'Tela anterior');
    const again = sandbox.holdResponse(slow);
    await page
      .getByRole('listitem')
      .filter({ hasText: `${ean}` })
      .getByRole('button')
      .last()
      .click();
    await again.arrived();
    await page.clock.runFor(50_000);
    await expect(difference).toBeHidden();
    again.release();
    await expect(difference).toBeVisible();

    const refresh = sandbox.holdResponse(slow);
    await sleepUntil(page, sandbox.clock, '2026-03-02T10:30:00-03:00');
    await refresh.arrived();
    await page.clock.runFor(10_000);
    await expect(difference).toBeVisible();
    refresh.release();

    // By then the price is too old for a label.
    await page.clock.runFor(6 * 60_000);
    const label = sandbox.holdResponse(slow);
    await press(page, 'Emissão de Etiqueta');
    await press(page, 'Solicitar etiqueta');
    await press(page, 'Confirmar');
    await label.arrived();
    await page.clock.runFor(50_000);
    label.release();
    await expect(page.getByText('Tarefa criada com sucesso.')).toBeVisible();
    // The tills charge R$ 1,50 more than the ERP says.
    const { old_price, new_price } = sandbox.received('POST /v1/inject/ee')[0]?.body ?? {};
    expect(old_price).toBeCloseTo(new_price + 1.5);
  });
});

test('a product that is scanned again before the list is loaded anew is recorded again', async ({
  page,
  sandbox,
  open,
}) => {
  await open(HOME);
  await expect(wholeList(page, sandbox)).toBeVisible();
  const list = 'GET /svc/audited/find/*';
  await readTag(page, `${BREAD}001299`);
  await expect(page.getByText('Preço regular')).toBeVisible();
  const again = sandbox.holdResponse(list);
  await press(page, 'Tela anterior');
  await again.arrived();
  await readTag(page, `${BREAD}001299`);
  await expect(page.getByText('Preço regular')).toBeVisible();
  expect(sandbox.received(RECORD)).toHaveLength(2);
  again.release();
});

test('a list that could not be loaded has no items, and can be loaded again', async ({
  page,
  sandbox,
  open,
}) => {
  const recover = sandbox.mockResponse('GET /svc/audited/find/*', { status: 500 });
  await open(HOME);
  await expect(page.getByText('Erro ao consultar itens auditados')).toBeVisible();
  await expect(page.getByText('Nenhum item coletado')).toBeVisible();
  recover();
  await press(page, 'Tentar novamente');
  await expect(wholeList(page, sandbox)).toBeVisible();
});

test.describe('a user who has audited nothing yet', () => {
  test.use({ person: 'office' });

  test('begins with the choice of a scan', async ({ page, open }) => {
    await open(HOME);
    await expect(page.getByText('Selecione o tipo')).toBeVisible();
  });
});

test.describe('somebody without a store', () => {
  test.use({ person: 'newcomer' });

  test('has audited nothing, and waits for no list', async ({ page, open }) => {
    await open(HOME);
    await expect(page.getByText('Nenhum item coletado')).toBeVisible();
    await expect(page.getByRole('main')).not.toHaveAttribute('aria-busy');
  });
});
