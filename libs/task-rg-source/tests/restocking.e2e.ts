import { expect, type Page, test } from '@sandbox/test';
import {
  button,
  COMPLETE,
  clickButton,
  closed,
  confirm,
  FIND_PRODUCT,
  INJECT,
  openOurs,
  ours,
  steps,
} from '../../task-kind/tests/shelf-alert';

const open = (page: Page) => openOurs(page, 'Reabastecimento');
const boxes = (page: Page) => page.getByPlaceholder('Digite a quantidade de caixas');
const heading = (page: Page, name: string) => page.getByRole('heading', { name });
const DONE = 'O alerta foi tratado com sucesso';

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('a scan of the product closes the task, and the way back leads to the sections', async ({
    page,
    phone,
    sandbox,
  }) => {
    sandbox.colleague.createTask('rg', {
      ...ours,
      origin: 'ANE',
      unit: 'UN',
      product: 'packOfTwelve',
      stock: 5,
    });
    sandbox.mockResponse(COMPLETE, { status: 500, times: 1 });
    await open(page);
    await expect(page.getByText('Contamos 5 UN itens no depósito')).toBeVisible();
    await expect(button(page, 'Finalizar')).toBeDisabled();
    await boxes(page).pressSequentially('0a12');

    // Each of these scans fails for another reason, and the typed number of boxes stays.
    const pack = String(sandbox.product('packOfTwelve').packEan);
    sandbox.mockResponse(FIND_PRODUCT, {
      status: 504,
      times: 1,
      when: ({ body }) => body.ean === pack,
    });
    for (const [code, outcome] of [
      [pack, 'Tempo limite atingido, tente novamente mais tarde'],
      ['404', 'Produto não encontrado.'],
      [String(sandbox.product('plain').ean), 'O produto escaneado diverge do produto do alerta!'],
      [pack, 'Não foi possível tratar o alerta. Tente novamente em alguns instantes.'],
    ] as const) {
      await clickButton(page, 'Finalizar');
      await phone.scan(code);
      await expect(page.getByText(outcome)).toBeVisible();
      await expect(boxes(page)).toHaveValue('012');
    }
    await clickButton(page, 'Finalizar');
    await phone.scan(pack);
    await expect(page.getByText(DONE)).toBeVisible();
    await expect(heading(page, 'ADEGA')).toBeVisible();
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
    expect(closed(sandbox)).toMatchObject({ is_scanned: true, qtdy_replenished: 12 });
    expect(closed(sandbox)).not.toHaveProperty('reason');
    expect(phone.analyticsEvents).toContain('TAREF_RG_COMPLET');

    await phone.emit('backButton');
    await expect(heading(page, 'Reabastecimento')).toBeVisible();
    await phone.emit('backButton');
    await expect(heading(page, 'Central de Tarefas')).toBeVisible();
  });

  test('a scan of the task’s own bar code closes the task, even if no product can be looked up', async ({
    page,
    phone,
    sandbox,
  }) => {
    const { ean } = sandbox.colleague.createTask('rg', { ...ours, product: 'plain' });
    sandbox.holdResponse(FIND_PRODUCT);
    await open(page);
    await boxes(page).pressSequentially('2');
    await clickButton(page, 'Finalizar');
    await phone.scan(String(ean));
    await expect(page.getByText(DONE)).toBeVisible();
  });
});

test('goods without a bar code on them are confirmed by their number', async ({
  page,
  sandbox,
}) => {
  const { sku } = sandbox.colleague.createTask('rg', { ...ours, origin: 'CM', product: 'weighed' });
  await open(page);
  await boxes(page).fill('3');
  await expect(page.getByText('Quantidade Recebida:')).toBeVisible();
  await clickButton(page, 'Finalizar');
  await page.getByPlaceholder('Digite o código SKU').fill(String(sku));
  await clickButton(page, 'Buscar');
  await expect(page.getByText(DONE)).toBeVisible();
  await expect(heading(page, 'ADEGA')).toBeVisible();
  await page.goBack();
  await expect(heading(page, 'Reabastecimento')).toBeVisible();
});

async function reportVirtualStock(page: Page) {
  await open(page);
  await clickButton(page, 'Problema com o produto ?');
  await page.getByRole('radio', { name: 'Estoque virtual' }).click();
  await confirm(page);
}

// `told` are the notices for the user. With 409 the product has an open adjustment already, and nobody is told of it.
for (const { status, told } of [
  { status: 200, told: [`${DONE} e uma tarefa de ajuste de estoque foi criada.`] },
  { status: 409, told: [DONE] },
  { status: 500, told: ['A tarefa de ajuste de estoque ainda não foi criada.', DONE] },
]) {
  test(`for a product that is there on paper only, the app asks for an adjustment, answered with ${status}`, async ({
    page,
    sandbox,
  }) => {
    const { sku } = sandbox.colleague.createTask('rg', { ...ours, product: 'plain' });
    if (status !== 200) sandbox.mockResponse(INJECT, { status });
    await reportVirtualStock(page);
    for (const text of told) await expect(page.getByText(text)).toBeVisible();
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
    expect(steps(sandbox)).toBe('complete ae');
    expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ sku, origin: 'RG' });
    expect(closed(sandbox)).toMatchObject({ is_scanned: false, reason: 'Estoque virtual' });
  });
}

test.describe('in a small store', () => {
  test.use({ store: 'B070' });

  test('stock that is there on paper only is not adjusted', async ({ page, sandbox }) => {
    sandbox.colleague.createTask('rg', { ...ours, store: 'B070', product: 'plain' });
    await reportVirtualStock(page);
    await expect(page.getByText(DONE, { exact: true })).toBeVisible();
    expect(steps(sandbox)).toBe('complete');
  });
});

test.describe('where clocks run ahead of the store', () => {
  test.use({ timezoneId: 'Asia/Tokyo' });

  test('the last receipt reads as the ERP wrote it', async ({ page, sandbox }) => {
    sandbox.colleague.createTask('rg', { ...ours, product: 'plain' });
    const found = page.waitForResponse(/find\/one/);
    await open(page);
    const { invoiceEntryDate, invoiceEntryTime } = await (await found).json();
    const [, year, month, day] = /^..(..)(..)(..)$/.exec(invoiceEntryDate) ?? [];
    const [, hour, minute] = /^(..)(..)/.exec(invoiceEntryTime) ?? [];
    const text = `${day}/${month}/${year} ∙ ${hour}:${minute} hrs`;
    await expect(page.getByText(text)).toBeVisible();
  });
});
