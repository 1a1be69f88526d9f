import { expect, sleepUntil, test } from '@sandbox/test';
import {
  button,
  clickButton,
  closed,
  confirm,
  FIND_PRODUCT,
  INJECT,
  openOurs,
  ours,
  steps,
} from './shelf-alert';

test.use({ now: '2026-03-02T19:00:00-03:00' });

const MORNING = '2026-03-03T07:00:00-03:00';

test('an alert that was left open over night shows the price and the stock of the morning', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  await openOurs(page, 'Alerta Perda de Venda');
  await expect(button(page, 'Sim')).toBeVisible();
  sandbox.mockResponse(FIND_PRODUCT, {
    transform: (it) => ({ ...it, priceCurrent: '123.45', stockInventory: '0' }),
  });
  await sleepUntil(page, sandbox.clock, MORNING);
  await expect(page.getByText('R$ 123,45')).toBeVisible();
  await expect(page.getByText('Sem estoque')).toBeVisible();
});

test('an answer in the morning has the morning’s stock, even if the page doesn’t show it yet', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  await openOurs(page, 'Alerta Perda de Venda');
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  sandbox.mockResponse(FIND_PRODUCT, { transform: (it) => ({ ...it, stockInventory: '0' }) });
  // Until the user's rights are checked, nothing is refreshed.
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  await sleepUntil(page, sandbox.clock, MORNING);
  await confirm(page);
  await expect(page.getByText('O alerta foi tratado')).toBeVisible();
  expect(closed(sandbox)).toMatchObject({ reason: 'Sem estoque' });
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ stock: 0 });
  rights.release();
});

test('an answer waits only 5 seconds for a product service that hangs', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  sandbox.colleague.createTask('apv', {
    ...ours,
    product: 'packOfTwelve',
    product_name: 'VINHO BRANCO',
  });
  await openOurs(page, 'Alerta Perda de Venda');
  const answer = async () => {
    await clickButton(page, 'Não');
    await clickButton(page, 'Finalizar');
  };
  await answer();
  // Until the rights are checked, the page refreshes nothing: only the answer asks for the product.
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  await sleepUntil(page, sandbox.clock, MORNING);
  const { ean } = sandbox.product('plain');
  const product = sandbox.holdResponse(FIND_PRODUCT, ({ body }) => Number(body.ean) === ean);
  await confirm(page);
  await product.arrived();
  await page.clock.runFor(5_000);
  await expect(page.getByText('O alerta foi tratado')).toBeVisible();

  await page.getByRole('button', { name: 'Vinho Branco' }).click();
  await expect(page.getByText('Última recepção')).toBeVisible();
  // What the service says now is about the first product. The next alert must not wait for it or use it.
  const late = page.waitForResponse(/find.one/);
  product.release();
  await (await late).finished();
  await answer();
  await confirm(page);
  await expect.poll(() => steps(sandbox)).toBe('rg complete rg complete');
  rights.release();
});

test('a list that was left open over night marks the tasks that end today', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, created_at: '2026-03-01T22:00:00-03:00' });
  await page.goto('/menu/task/center/taskcenter');
  await page.getByRole('button', { name: 'Alerta Perda de Venda' }).click();
  await page.getByRole('button', { name: 'Adega' }).click();
  const row = page.getByRole('listitem').filter({ hasText: 'Vinho Tinto' });
  await expect(row).toBeVisible();
  await expect(row.getByText('Expira hoje')).toBeHidden();
  await sleepUntil(page, sandbox.clock, MORNING);
  await expect(row.getByText('Expira hoje')).toBeVisible();
});
