import { expect, type Page, test } from '@sandbox/test';
import { button, heading } from './steps';

const MODULE = '/online-services';

/** Opens the module once from the home page: this leaves on the device whose sales the user may see. */
async function visitOnce(page: Page, open: (address?: string) => Promise<void>) {
  await open();
  await page.getByRole('tab', { name: 'Gestão' }).click();
  await button(page, 'Vendas de Serviços').click();
  await expect(heading(page, 'Venda de serviços')).toBeVisible();
}

test("a list of stores has a row for each of the store's services, and each leads to the store's dashboard", async ({
  page,
  open,
}) => {
  await open(`${MODULE}/list/stores/store/storeId=31`);
  await expect(heading(page, 'Lojas')).toBeVisible();
  await expect(page.getByRole('listitem').first()).toHaveAttribute('aria-setsize', '12');
  await expect(page.getByRole('listitem').nth(1)).toContainText('B031 - ');
  await expect(page.getByText('hora fechada')).toHaveCount(0);
  await expect(button(page, /^Loja$/)).toHaveCount(0);
  await page.getByRole('listitem').first().getByRole('button').click();
  await expect(heading(page, 'Venda de serviços')).toBeVisible();
  await expect(page.getByText('Total serviços')).toBeVisible();
});

// The online services have no figures for any of these lists.
for (const address of ['list/flags', 'list/sectorsByStore/store/12', 'products/customList/0']) {
  test(`${address} has nothing to show, and says so`, async ({ page, open }) => {
    await open(`${MODULE}/${address}`);
    await expect(page.getByText('A lista está vazia')).toBeVisible();
  });
}

test.describe('head office', () => {
  test.use({ person: 'office' });
  test("the commercial mode opens an empty list, and the user's lists of products can not be loaded", async ({
    page,
    open,
  }) => {
    await visitOnce(page, open);
    await open(`${MODULE}/list/flags`);
    await button(page, 'Abrir filtros').click();
    await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).click();
    await page.getByRole('switch', { name: 'Resultados das bandeiras por setor' }).click();
    await button(page, 'Aplicar Filtros').click();
    await expect(heading(page, 'Setor/Bandeiras')).toBeVisible();
    await expect(page.getByText('A lista está vazia')).toBeVisible();
    await expect(page).toHaveURL(/list\/sectorsByFlag\/flag\/0$/);
    await button(page, 'Lista').click();
    await expect(heading(page, 'Todas as listas')).toBeVisible();
    await expect(button(page, 'Tentar novamente')).toBeVisible();
  });
});

test.describe('a user who sees one banner alone', () => {
  test.use({ person: 'commercial' });
  test('finds the filters in the order of this module, and gets to the sectors of that banner', async ({
    page,
    open,
  }) => {
    await visitOnce(page, open);
    await open(`${MODULE}/filter/flags`);
    await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).click();
    await expect(page.getByRole('main').getByRole('button')).toHaveText([
      /^Tipo de Visão/,
      /^Tipo de venda/,
      /^Ver Por/,
      /^Ordenar por/,
      /^Ver Lojas/,
      /^UF/,
    ]);
    await button(page, 'Aplicar Filtros').click();
    await expect(page).toHaveURL(/list\/sectorsByFlag\/flag\/3$/);
  });
});

test('a product that is opened by its address is looked up; the page says so if there is none', async ({
  page,
  open,
  sandbox,
}) => {
  await open(`${MODULE}/detail/B031/un/101/789`);
  await expect(page.getByText('Houve um erro ao consultar o produto')).toBeVisible();
  await expect(page.getByText('Não há dados')).toBeVisible();
  await expect(page.getByText('SKU 101')).toBeVisible();

  const body = { sku: '101', longName: 'BALA DE MENTA', priceCurrent: '0.99', saleUnit: 'UN' };
  sandbox.mockResponse('POST /v1/sap/find', { status: 200, body });
  await page.reload();
  await expect(page.getByText('BALA DE MENTA')).toBeVisible();
  await expect(page.getByText(/^R\$\s0,99$/)).toBeVisible();
});
