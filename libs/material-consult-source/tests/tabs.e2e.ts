import { clickButton, expect, type Page, test } from '@sandbox/test';
import { consult } from './consult';

const STOCK = 'POST /v1/find/stockNeighborhood';
const STORE_SALES = 'GET /v1/weekSale';
const FLAG_SALES = 'GET /v1/flagSale';
const TASKS = 'POST /v1/fetch/tasks/query';

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

test.beforeEach(({ open }) => open('/menu/material-consult'));

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('a tab that is opened again needs no new answer, except for the tasks', async ({
    page,
    phone,
    sandbox,
  }) => {
    const product = sandbox.product('weighed');
    await page.getByRole('button', { name: 'Consulta Gerencial' }).click();
    await phone.scan(String(product.ean));
    await expect(page.getByText(product.name)).toBeVisible();
    const asksForTasks = () =>
      sandbox.received(TASKS).filter(({ body }) => body.projection.history).length;

    for (const _ of ['first', 'again']) {
      await openTab(page, 'Estoque');
      await expect(page.getByText('B034 - Manaíra')).toBeVisible();
      // The stock of four stores around, and the user's own in the header.
      await expect(page.getByText(/^\d+,\d{3}\sKG$/)).toHaveCount(5);
      await openTab(page, 'Vendas Ult. Sem');
      await expect(page.getByText('Semana:')).toHaveCount(8);
      await openTab(page, 'Vendas Bandeira');
      await expect(page.getByText('Paraíba')).toBeVisible();
      await openTab(page, 'Tarefas');
      await expect(page.getByText(/últimos 7 dias/)).toBeVisible();
      await openTab(page, 'Geral');
      await expect(page.getByText('Margem vigente')).toBeVisible();
    }
    expect(sandbox.received(STOCK)).toHaveLength(1);
    expect(sandbox.received(STORE_SALES)).toHaveLength(1);
    expect(sandbox.received(FLAG_SALES)).toHaveLength(1);
    await expect.poll(asksForTasks).toBe(2);
    const opened = ['STQ', 'VD', 'VDB', 'TASKS'].map((tab) => `CONS_GERENCIAL_${tab}`);
    expect(phone.analyticsEvents.filter((name) => name.startsWith('CONS_'))).toEqual([
      'CONS_GERENCIAL',
      ...opened,
      ...opened,
    ]);
  });
});

const failures = [
  { tab: 'Estoque', call: STOCK, text: 'Erro ao buscar o estoque das lojas próximas' },
  {
    tab: 'Vendas Ult. Sem',
    call: STORE_SALES,
    text: 'Erro ao buscar o histórico de vendas da loja',
  },
  {
    tab: 'Vendas Ult. Sem',
    call: STORE_SALES,
    fault: { failure: 'interrupted response' },
    text: 'Erro ao buscar o histórico de vendas da loja',
  },
  {
    tab: 'Vendas Bandeira',
    call: FLAG_SALES,
    text: 'Erro ao buscar o histórico de vendas da bandeira',
  },
  { tab: 'Tarefas', call: TASKS, text: 'Erro ao buscar o histórico de tarefas do produto' },
] as const;
for (const { tab, call, text, ...more } of failures) {
  const fault = 'fault' in more ? more.fault : { status: 500 };
  test(`${tab}: a failure (${JSON.stringify(fault)}) is not shown as an empty list`, async ({
    page,
    sandbox,
  }) => {
    await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
    const mend = sandbox.mockResponse(call, fault);
    await openTab(page, tab);
    await expect(page.getByText(text)).toBeVisible();
    await expect(page.getByText('Não foi possível carregar')).toBeVisible();
    mend();
    await page.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(page.getByText('Não foi possível carregar')).toBeHidden();
  });
}

test('a late answer about the former product never shows under the new one', async ({
  page,
  sandbox,
}) => {
  const former = sandbox.product('weighed');
  const late = sandbox.holdResponse(STOCK, ({ body }) => body.sku === String(former.sku));
  await consult(page, 'Consulta Gerencial', former);
  await openTab(page, 'Estoque');
  await late.arrived();
  // The user needn't wait for the answer: other tabs and the way back are open.
  await openTab(page, 'Geral');
  await expect(page.getByText('Preço regular')).toBeVisible();
  await clickButton(page, 'Tela anterior');
  await consult(page, 'Consulta Gerencial', sandbox.product('plain'));

  const answered = page.waitForResponse((it) => it.url().endsWith('/stockNeighborhood'));
  late.release();
  await (await answered).finished();
  await openTab(page, 'Estoque');
  await expect(page.getByText('B034 - Manaíra')).toBeVisible();
  await expect(page.getByText(/KG$/)).toHaveCount(0);
  expect(sandbox.received(STOCK)).toHaveLength(2);
});

test('the next product has lists of its own', async ({ page, sandbox }) => {
  await consult(page, 'Consulta Gerencial', sandbox.product('weighed'));
  await openTab(page, 'Estoque');
  await expect(page.getByText(/KG$/)).toHaveCount(5);
  const { ean, name } = sandbox.product('plain');
  await clickButton(page, 'Escanear código');
  await page.getByPlaceholder('Digite o código EAN').fill(String(ean));
  await clickButton(page, 'Buscar');
  await expect(page.getByText(name)).toBeVisible();
  const next = sandbox.holdResponse(STOCK);
  await openTab(page, 'Estoque');
  await next.arrived();
  await expect(page.getByText('B034 - Manaíra')).toBeHidden();
  next.release();
  await expect(page.getByText(/UN$/)).toHaveCount(5);
});

test('a product that is looked up again shows its present stock', async ({ page, sandbox }) => {
  const product = sandbox.product('plain');
  const expectStock = async (qtdy: string) => {
    await openTab(page, 'Estoque');
    await expect(page.getByText(new RegExp(`^${qtdy}\\sUN$`))).toHaveCount(4);
  };
  const setStock = (qtdy: string) =>
    sandbox.mockResponse(STOCK, {
      transform: (rows: object[]) => rows.map((row) => ({ ...row, qtdy })),
    });
  setStock('900');
  await consult(page, 'Consulta Gerencial', product);
  await expectStock('900');

  setStock('800');
  await clickButton(page, 'Tela anterior');
  await consult(page, 'Consulta Gerencial', product);
  await expectStock('800');

  setStock('700');
  await clickButton(page, 'Escanear código');
  await page.getByPlaceholder('Digite o código EAN').fill(String(product.ean));
  await clickButton(page, 'Buscar');
  await expect(page.getByText('Preço regular')).toBeVisible();
  await expectStock('700');
});

test('regions whose returns cancel their sales have figures all the same', async ({
  page,
  sandbox,
}) => {
  const row = { des_regional: 'Paraíba', vl_preco: 10 };
  sandbox.mockResponse(FLAG_SALES, {
    body: [
      { ...row, qt_venda: 3, vl_vendaliquida: 30, vl_custo: 20 },
      { ...row, qt_venda: -3, vl_vendaliquida: -30, vl_custo: -18 },
    ],
  });
  await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
  await openTab(page, 'Vendas Bandeira');
  await expect(page.getByText('0,00 %')).toBeVisible();
  await expect(page.getByText('0', { exact: true })).toHaveCount(2);
});

test.describe('on a phone that keeps another time', () => {
  test.use({ timezoneId: 'Asia/Tokyo' });

  test('the last delivery shows the time that the ERP sent', async ({ page, sandbox }) => {
    sandbox.mockResponse('POST /v1/find/one', {
      transform: (product) => ({
        ...product,
        invoiceEntryDate: '20240305',
        invoiceEntryTime: '233000',
      }),
    });
    await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
    await page.getByRole('button', { name: 'Ver mais' }).click();
    await expect(page.getByText('05/03/24 ∙ 23:30 hrs')).toBeVisible();
  });
});
