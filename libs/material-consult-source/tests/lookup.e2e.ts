import { clickButton, expect, type Page, sleepUntil, test } from '@sandbox/test';
import { consult } from './consult';

const heading = (page: Page, name: string) => page.getByRole('heading', { name });

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('several products are looked up in a row, and one step back leads to the first page', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    const first = sandbox.product('withoutEan');
    const second = sandbox.product('offerSwitchedOff');
    await open('/menu/material-consult');
    await clickButton(page, 'Consulta Preço Venda');
    await phone.scan('7890000000000');
    await expect(page.getByRole('dialog', { name: 'Produto não encontrado' })).toBeVisible();
    await clickButton(page, 'Repetir');

    await clickButton(page, 'Digite o código manualmente');
    await page.getByPlaceholder('Digite o código SKU').fill(String(first.sku));
    await clickButton(page, 'Buscar');
    await expect(page.getByText(first.name)).toBeVisible();
    await expect(page.getByText('O preço ERP é diferente do preço PDV.')).toBeHidden();

    await clickButton(page, 'Escanear código');
    await phone.scan(String(second.ean));
    await expect(page.getByText(second.name)).toBeVisible();
    await expect(page.getByText(first.name)).toBeHidden();
    await expect(page.getByText('O preço ERP é diferente do preço PDV.')).toBeVisible();

    await phone.emit('backButton');
    await expect(heading(page, 'Consulta de Produto')).toBeVisible();
    // One usage event for each look-up, and the first found nothing.
    expect(phone.analyticsEvents.filter((name) => name.startsWith('CONS_'))).toEqual(
      Array(3).fill('CONS_PRECO'),
    );
  });
});

test('a code that a scanning gun ends with two returns is looked up once', async ({
  page,
  open,
  sandbox,
}) => {
  const { sku, name } = sandbox.product('plain');
  await open('/menu/material-consult');
  await clickButton(page, 'Consulta Preço Venda');
  const field = page.getByPlaceholder('Digite o código SKU');
  await field.fill(String(sku));
  await field.evaluate((input) => {
    const type = () =>
      input.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
    type();
    type();
  });
  await expect(page.getByText(name)).toBeVisible();
  expect(sandbox.received('POST /v1/find/one')).toHaveLength(1);
});

test('a product page that is reloaded goes back to the first page', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/menu/material-consult');
  await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
  await page.reload();
  await expect(heading(page, 'Consulta de Produto')).toBeVisible();
});

test.describe('without the right to margins', () => {
  test.use({ person: 'checker' });

  test('only the prices can be consulted', async ({ page, open }) => {
    const rights = page.waitForResponse(/\/auth\/permission$/);
    await open('/menu/material-consult');
    await (await rights).finished();
    await expect(page.getByRole('button', { name: 'Consulta Preço Venda' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Consulta Gerencial' })).toBeHidden();
  });
});

test.describe('with tills that answer late', () => {
  test.use({ now: '2026-03-02T09:30:00-03:00' });

  test('the product is shown after 5 seconds, and their price when it comes; a label waits for it', async ({
    page,
    open,
    sandbox,
  }) => {
    const tills = sandbox.holdResponse('POST /consult/item');
    const { sku } = sandbox.product('tillPriceDiffers');
    await open('/menu/material-consult');
    await clickButton(page, 'Consulta Preço Venda');
    await page.getByPlaceholder('Digite o código SKU').fill(String(sku));
    await clickButton(page, 'Buscar');
    await tills.arrived();
    await page.clock.runFor(5_000);
    await expect(page.getByText('Preço regular')).toBeVisible();
    await expect(page.getByText('Preço PDV')).toBeHidden();
    await clickButton(page, 'Emissão de Etiqueta');
    await clickButton(page, 'Solicitar etiqueta');
    await clickButton(page, 'Confirmar');
    await expect(page.getByText('Enviando...')).toBeVisible();
    tills.release();
    await expect(page.getByText('O preço ERP é diferente do preço PDV.')).toBeVisible();
    await expect(page.getByText('Tarefa criada com sucesso.')).toBeVisible();
    // The tills charge R$ 1,50 more than the ERP says.
    const { old_price, new_price } = sandbox.received('POST /v1/inject/ee')[0]?.body ?? {};
    expect(old_price).toBeCloseTo(new_price + 1.5);
  });
});

test.describe('on a page that was left open over night', () => {
  test.use({ now: '2026-03-02T18:30:00-03:00' });

  test('price and stock are refreshed in the morning, and the open tab and card stay open', async ({
    page,
    open,
    sandbox,
  }) => {
    await open('/menu/material-consult');
    await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
    await clickButton(page, 'Reabastecer');
    await page.getByRole('tab', { name: 'Estoque' }).click();
    await expect(page.getByText('Estoque disponível:').first()).toBeVisible();
    sandbox.mockResponse('POST /v1/find/stockNeighborhood', {
      transform: (rows) => [{ ...rows[0], qtdy: '77' }],
    });
    sandbox.mockResponse('POST /v1/find/one', {
      transform: (it) => ({ ...it, priceCurrent: '123.45' }),
    });
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await expect(page.getByText('R$ 123,45')).toBeVisible();
    await expect(page.getByText('77 UN')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Criar tarefa' })).toBeVisible();

    sandbox.mockResponse('POST /v1/find/stockNeighborhood', { status: 503 });
    const refused = page.waitForResponse((it) => it.status() === 503);
    await sleepUntil(page, sandbox.clock, '2026-03-04T07:00:00-03:00');
    await (await refused).finished();
    await expect(page.getByText('77 UN')).toBeVisible();
  });
});
