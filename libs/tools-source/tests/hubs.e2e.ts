import { expect, type Page, test } from '@sandbox/test';

const HUBS = '/menu/tools';

const cards = (page: Page) => page.getByRole('main').getByRole('button').allTextContents();

test('a hub leads to its tools and back home', async ({ page, open }) => {
  await open(`${HUBS}/goods-movement`);
  await page.getByRole('button', { name: 'Doações' }).click();
  await expect(page).toHaveURL(/tools\/donnations/);
  await page.goto(`${HUBS}/product-management`);
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(page).toHaveURL(/\/$/);
});

test('a hub waits for the user’s rights before it says that they are missing', async ({
  page,
  open,
  sandbox,
}) => {
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  await open(`${HUBS}/goods-movement`);
  await rights.arrived();
  await expect(page.getByRole('heading', { name: 'Movimentação' })).toBeVisible();
  await expect(page.getByRole('main')).toHaveAttribute('aria-busy', 'true');
  rights.release();
  await expect(page.getByRole('button', { name: 'Doações' })).toBeVisible();
});

test.describe('in a store that runs the other ERP', () => {
  test.use({ person: 'office', store: 'B100' });

  test('only tools that work there are offered', async ({ page, open }) => {
    await open(`${HUBS}/gondola-management`);
    await expect(page.getByText('Você não possui permissão')).toBeVisible();
    await page.goto(`${HUBS}/goods-movement`);
    await expect(page.getByRole('button', { name: 'Ajuste de Estoque' })).toBeVisible();
    expect(await cards(page)).toEqual(['Ajuste de Estoque']);
  });
});
