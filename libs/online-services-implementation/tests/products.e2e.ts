import type { Sandbox } from '@sandbox';
import { expect, test } from '@sandbox/test';
import { button, heading, openServices } from './steps';

const PRODUCTS = 'POST /daily/material';
const PARTICIPATION = '/online-services/participation/stores/storeId=31';

/** How many rows each request was for. */
const limits = (sandbox: Sandbox) =>
  sandbox.received(PRODUCTS).map(({ body }) => body.paginate.limit);

test.use({ now: '2026-03-10T19:20:00Z' });

test('for a rare service more and more products load until one is found, also after a failure', async ({
  page,
  open,
  sandbox,
}) => {
  const isSecond = ({ body }: { body: { paginate: { limit: number } } }) =>
    body.paginate.limit === 300;
  sandbox.mockResponse(PRODUCTS, { status: 500, times: 1, when: isSecond });
  await openServices(page, open);
  await button(page, 'Participação por tipo de serviço').click();
  await button(page, 'Combo').click();
  await expect(button(page, 'Tentar novamente')).toBeVisible();
  const held = sandbox.holdResponse(PRODUCTS);
  await button(page, 'Tentar novamente').click();
  await held.arrived();
  await expect(page.getByText('A lista está vazia')).toBeHidden();
  held.release();
  await expect(page.getByRole('listitem').first()).toContainText('Serviço (R$)');
  await expect(page).toHaveURL(/type=combo%20casa$/);
  expect(limits(sandbox)).toEqual([150, 300, 300]);
});

/** Has the service answer from 900 rows. `isOwn` says which of them belong to the service "GE", by their place. */
const soldAs =
  (sandbox: Sandbox, isOwn: (place: number) => boolean) =>
  ([row]: { service_id: string }[]) =>
    Array.from({ length: 900 }, (_, place) => ({
      ...row,
      service_id: isOwn(place) ? 'GE' : 'FR',
      info: { _materialName: `Produto ${place}`, _sku: place, _ean: place },
    })).slice(0, sandbox.received(PRODUCTS).at(-1)?.body.paginate.limit);

/** The list of the products that were sold with that service. */
const GE_PRODUCTS = '/online-services/products/productsByStore/storeId=31&type=ge';

test('three products among 900 rows are found in a few calls, also after a failure', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(PRODUCTS, {
    transform: soldAs(sandbox, (place) => [10, 500, 890].includes(place)),
  });
  const isThird = ({ body }: { body: { paginate: { limit: number } } }) =>
    body.paginate.limit === 600;
  sandbox.mockResponse(PRODUCTS, { status: 500, times: 1, when: isThird });
  await open(GE_PRODUCTS);
  await button(page, 'Tentar novamente').click();
  await expect(page.getByRole('listitem')).toHaveCount(3);
  expect(limits(sandbox)).toEqual([150, 300, 600, 600, 1200]);
});

test('at the end of the list 50 more rows load, and another service begins at the top', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(PRODUCTS, { transform: soldAs(sandbox, (place) => place % 2 === 0) });
  await open(PARTICIPATION);
  await page.getByRole('button', { name: 'Garantia Estendida', exact: true }).click();
  const first = page.locator('[aria-posinset="1"]');
  await expect(first).toBeInViewport();
  expect(limits(sandbox)).toEqual([150]);
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 20_000);
  await expect.poll(() => limits(sandbox)).toEqual([150, 200]);
  await expect(first).toBeHidden();

  await button(page, 'Tela anterior').click();
  await button(page, 'Furto E Roubo').click();
  await expect(page.getByRole('listitem').first()).toBeVisible();
  await expect(first).toBeHidden();
  await page.getByRole('tab', { name: 'Garantia Estendida', exact: true }).click();
  await expect(first).toBeInViewport();
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 4000);
  await expect(first).toBeHidden();
  // A list that has to be waited for begins at its top.
  await page.reload();
  await expect(first).toBeInViewport();
});

test('after a search that failed, the list is back as soon as the search is cleared', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(PRODUCTS, { transform: soldAs(sandbox, () => true) });
  await open(GE_PRODUCTS);
  await expect(page.getByRole('listitem').first()).toBeVisible();
  sandbox.mockResponse(PRODUCTS, { status: 500 });
  await page.getByPlaceholder('Pesquisar').pressSequentially('produto 777');
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  await page.getByPlaceholder('Pesquisar').fill('');
  await expect(page.getByRole('listitem').first()).toBeVisible();
  await expect(page.getByText('Não foi possível carregar')).toBeHidden();
});

test('one step back leaves the products, however many services were looked at, and ends the search', async ({
  page,
  open,
  sandbox,
}) => {
  await open(PARTICIPATION);
  await button(page, 'Furto E Roubo').click();
  await page.getByPlaceholder('Pesquisar').fill('7000102');
  await expect(page.getByRole('listitem')).toHaveCount(1);
  await page.getByRole('tab', { name: 'Danos Acidentais' }).click();
  await expect(page.getByRole('tab').first()).toHaveText('Danos Acidentais');
  await page.getByPlaceholder('Pesquisar').fill('nada disso');
  await expect(page.getByText('A lista está vazia')).toBeVisible();
  await button(page, 'Tela anterior').click();
  await expect(heading(page, 'Vendas de serviços')).toBeVisible();

  // No products are kept for another period, so the next page has none to show after a failure.
  await button(page, 'Visualizar por').click();
  await page.getByRole('radio', { name: 'Informações acumulada do mês' }).click();
  await button(page, 'Aplicar').click();
  sandbox.mockResponse(PRODUCTS, { status: 500, times: 1 });
  await button(page, 'Furto E Roubo').click();
  await button(page, 'Tentar novamente').click();
  await expect(page.getByRole('listitem').first()).toBeVisible();
  await expect(page.getByPlaceholder('Pesquisar')).toHaveValue('');
});

test('a list of products that is opened by its address can be loaded again after a failure', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(PRODUCTS, { status: 500, times: 1 });
  await open(GE_PRODUCTS);
  await button(page, 'Tentar novamente').click();
  await expect(page.getByRole('listitem').first()).toBeVisible();
});
