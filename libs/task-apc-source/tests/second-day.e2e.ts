import type { Sandbox } from '@sandbox';
import { button, clickButton, expect, sleepUntil, test } from '@sandbox/test';
import { beginCollection, fillItem, INJECT } from './competitor-shelf';

test.use({ platform: 'android', now: '2026-03-02T18:30:00-03:00' });

const MORNING = '2026-03-03T07:00:00-03:00';

/** From now on, the services give this price and stock of our own store. The tills take one real less. */
function setOurFigures(sandbox: Sandbox, price: number, stock: number) {
  sandbox.mockResponse('POST /v1/find/one', {
    transform: (it) => ({ ...it, priceCurrent: price.toFixed(2), stockInventory: String(stock) }),
  });
  sandbox.mockResponse('POST /consult/item', {
    transform: (rows) => [{ ...rows[0], valorOferta: 0, valorOriginal: price - 1 }],
  });
}

test('a collection of the evening before is sent with our store’s prices of that evening', async ({
  page,
  phone,
  sandbox,
}) => {
  setOurFigures(sandbox, 10, 9);
  await beginCollection(page, phone, sandbox.product('plain'));
  await fillItem(page, '12,5');
  await expect(button(page, 'Seguinte')).toBeEnabled();

  setOurFigures(sandbox, 20, 7);
  await sleepUntil(page, sandbox.clock, MORNING);
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Sim, criar');
  await expect(page.getByText('Alertas criados com sucesso.')).toBeVisible();
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({
    price_competitor: 12.5,
    current_price: 10,
    price_pdv: 9,
    stock: 9,
  });
});
