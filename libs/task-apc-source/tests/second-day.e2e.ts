import type { Sandbox } from '@sandbox';
import { button, expect, type Page, type Phone, press, sleep, test } from '@sandbox/test';
import { beginCollection, chooseCompetitor, fillItem, INJECT, takePhoto } from './competitor-shelf';

test.use({ platform: 'android', now: '2026-03-02T18:30:00-03:00' });

const TILLS = 'POST /consult/item';
const day = (date: number) => `2026-03-0${date}T07:00:00-03:00`;

/** From now on, the services give this price and stock of our own store. The tills take one real less. */
function setOurFigures(sandbox: Sandbox, price: number, stock: number) {
  sandbox.on('POST /v1/find/one', {
    change: (it) => ({ ...it, priceCurrent: price.toFixed(2), stockInventory: String(stock) }),
  });
  sandbox.on(TILLS, {
    change: (rows) => [{ ...rows[0], valorOferta: 0, valorOriginal: price - 1 }],
  });
}

/** Opens the alert for one product from the consult, and fills it in. It isn't sent yet. */
async function fillAlert(page: Page, phone: Phone, { ean }: { ean?: string | number }) {
  await page.goto('/menu/material-consult');
  await page.getByRole('button', { name: 'Consulta Preço Venda' }).click();
  await phone.scan(String(ean));
  await press(page, 'Alerta Preço Concorrência');
  await press(page, 'Criar tarefa');
  await chooseCompetitor(page, 'ATACADO DO VALE');
  await page.getByPlaceholder('Digite').pressSequentially('12,5');
  await takePhoto(page);
}

async function sendAlert(page: Page) {
  await press(page, 'Seguinte');
  await press(page, 'Criar Alerta');
}

test('an alert that stayed open over night is sent with this morning’s price and stock', async ({
  page,
  phone,
  sandbox,
}) => {
  await fillAlert(page, phone, sandbox.product('plain'));

  setOurFigures(sandbox, 20, 7);
  await sleep(page, sandbox.clock, day(3));
  const figures = page.getByRole('banner');
  await expect(figures.getByText('R$ 20,00')).toBeVisible();
  await expect(figures.getByText('7 UN')).toBeVisible();
  await expect(page.getByPlaceholder('Digite')).toHaveValue('12,5');

  setOurFigures(sandbox, 30, 5);
  // Until the user's rights are checked, nothing is renewed.
  const rights = sandbox.hold('POST /v2/auth/permission');
  await sleep(page, sandbox.clock, day(4));
  // A service that hangs isn't waited for: the known figures are sent.
  const product = sandbox.hold('POST /v1/find/one');
  sandbox.on(INJECT, { status: 500, times: 1 });
  await sendAlert(page);
  await product.arrived();
  await page.clock.runFor(10_000);
  await expect(page.getByText('Não foi possível criar o alerta.')).toBeVisible();
  product.release();
  await sendAlert(page);
  await expect(page.getByText('Alerta criado com sucesso!')).toBeVisible();
  expect(sandbox.received(INJECT).map(({ body }) => body)).toMatchObject([
    { price_competitor: 12.5, current_price: 20, price_pdv: 19, stock: 7 },
    { price_competitor: 12.5, current_price: 30, price_pdv: 29, stock: 5 },
  ]);
  rights.release();
});

test('an alert is sent with this morning’s price and stock, even if the tills don’t answer', async ({
  page,
  phone,
  sandbox,
}) => {
  setOurFigures(sandbox, 10, 9);
  await fillAlert(page, phone, sandbox.product('plain'));
  setOurFigures(sandbox, 20, 7);
  // Until the user's rights are checked, the form isn't renewed. So only the sending asks for the new figures.
  const rights = sandbox.hold('POST /v2/auth/permission');
  await sleep(page, sandbox.clock, day(3));
  const tills = sandbox.hold(TILLS);
  await sendAlert(page);
  await tills.arrived();
  await page.clock.runFor(5000);
  await expect(page.getByText('Alerta criado com sucesso!')).toBeVisible();
  // The price of the tills (`price_pdv`) is still that of the evening.
  const sent = { current_price: 20, price_pdv: 9, stock: 7 };
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject(sent);
  rights.release();
});

test('an open request shows in the morning how it was answered over night', async ({
  page,
  sandbox,
}) => {
  const request = sandbox.colleague.create('apc', {
    user: 'MARAUJO',
    product_name: 'Vinho Tinto',
    competitor_description: 'FEIRA',
  });
  await page.goto('/task-apc');
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await expect(page.getByText('Pendente')).toBeVisible();
  sandbox.colleague.answer(request, 'accept', 'Preço ajustado.');
  await sleep(page, sandbox.clock, day(3));
  await expect(page.getByText('Preço ajustado.')).toBeVisible();
});

test('a collection of the evening before is sent with our store’s prices of today', async ({
  page,
  phone,
  sandbox,
}) => {
  setOurFigures(sandbox, 10, 9);
  await beginCollection(page, phone, sandbox.product('plain'));
  await fillItem(page, '12,5');
  const row = page.getByRole('listitem');
  await expect(row).toContainText('R$ 10,00');
  await expect(button(page, 'Seguinte')).toBeEnabled();

  setOurFigures(sandbox, 20, 7);
  await sleep(page, sandbox.clock, day(3));
  await expect(row).toContainText('R$ 20,00');
  await expect(row).toContainText('Concorrente R$ 12,50');

  setOurFigures(sandbox, 30, 5);
  // If the tills don't answer, their last price stays.
  sandbox.on(TILLS, { status: 500 });
  // Until the user's rights are checked, the list isn't renewed. So only the sending asks for the new figures.
  const rights = sandbox.hold('POST /v2/auth/permission');
  await sleep(page, sandbox.clock, day(4));
  sandbox.on(INJECT, { status: 500, times: 1 });
  for (const outcome of ['Ocorreu um erro ao criar os alertas.', 'Alertas criados com sucesso.']) {
    await press(page, 'Seguinte');
    await press(page, 'Sim, criar');
    await expect(page.getByText(outcome)).toBeVisible();
    await press(page, 'Dispensar');
  }
  const sent = { price_competitor: 12.5, current_price: 30, price_pdv: 19, stock: 5 };
  expect(sandbox.received(INJECT).map(({ body }) => body)).toMatchObject([sent, sent]);
  rights.release();
});
