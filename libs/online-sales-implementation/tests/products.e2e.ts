import { expect, type Page, sleepUntil, test, waitForIdle } from '@sandbox/test';
import { applyFilters, goDown, heading, openSales } from './steps';

test.use({ now: '2026-03-10T19:20:00Z' });

const PRODUCTS = 'POST /br/daily/materialStore';
const PRODUCT = 'POST /v1/sap/find';
const LISTS = 'GET /br/user-list/list';
const rows = (page: Page) => page.getByRole('listitem');
/** How many products each request was for. */
const limits = (calls: { body: { paginate: { limit: number } } }[]) =>
  calls.map(({ body }) => body.paginate.limit);

async function openBiscuits(page: Page, open: (address?: string) => Promise<void>) {
  await openSales(page, open);
  for (const title of ['B031', 'Mercearia', 'Biscoitos']) await goDown(page, title);
  await expect(heading(page, 'Produtos')).toBeVisible();
  await expect(rows(page).first()).toBeVisible();
}

/** Scrolls to the end of the list again and again, until the check `isThere` passes. */
async function readUntil(page: Page, isThere: () => Promise<void>) {
  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 30_000);
    await isThere();
  }).toPass();
}

test('more products come as the user reads on, and a failure takes none away', async ({
  page,
  sandbox,
  open,
}) => {
  await openBiscuits(page, open);
  await expect(rows(page).first()).toHaveAttribute('aria-setsize', '150');
  expect(await rows(page).count()).toBeLessThan(25);

  sandbox.mockResponse(PRODUCTS, { status: 500, times: 1 });
  const told = page.getByText('Não foi possível carregar mais produtos');
  await readUntil(page, () => expect(told).toBeVisible({ timeout: 1000 }));
  await expect(rows(page).first()).toHaveAttribute('aria-setsize', '150');

  // After a failure the list tries again once its end has been out of sight.
  await page.mouse.wheel(0, -3000);
  await expect(rows(page).last()).not.toHaveAttribute('aria-posinset', '150');
  const all = () =>
    expect(rows(page).last()).toHaveAttribute('aria-setsize', '208', { timeout: 1000 });
  await readUntil(page, all);
  expect(limits(sandbox.received(PRODUCTS))).toEqual(expect.arrayContaining([150, 200, 250]));
});

test('a search looks among the loaded products first, and clearing it brings the whole list back', async ({
  page,
  sandbox,
  open,
}) => {
  await openBiscuits(page, open);
  const search = page.getByPlaceholder('Pesquisar');
  const before = sandbox.received(PRODUCTS).length;
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 6000);
  await expect(page.locator('[aria-posinset="1"]')).toHaveCount(0);
  await search.pressSequentially('lei');
  await expect(page.locator('[aria-posinset="1"]')).toBeInViewport();
  await expect(rows(page).first()).toContainText(/leite/i);
  expect(sandbox.received(PRODUCTS)).toHaveLength(before);
  await search.pressSequentially('te ');
  await expect
    .poll(() => sandbox.received(PRODUCTS).at(-1)?.body.filter['sale_metadata._materialName'])
    .toEqual({ $regex: 'leite', $options: 'i' });
  await expect(rows(page).first()).toContainText(/leite/i);
  const requestCount = sandbox.received(PRODUCTS).length;
  await search.fill('');
  await expect(rows(page).first()).toHaveAttribute('aria-setsize', '150');
  expect(sandbox.received(PRODUCTS)).toHaveLength(requestCount);
});

test('a product is found by its bar code, even if it is far down the list', async ({
  page,
  sandbox,
  open,
}) => {
  await openBiscuits(page, open);
  const requestCount = sandbox.received(PRODUCTS).length;
  const [first = ''] = /\d{13}/.exec(await rows(page).first().innerText()) ?? [];
  await page.getByPlaceholder('Pesquisar').fill(first);
  await expect(rows(page)).toHaveCount(1);
  await waitForIdle(page, sandbox);
  expect(sandbox.received(PRODUCTS)).toHaveLength(requestCount);

  // 150 products have sold better, so this one is far down the list.
  await page.getByPlaceholder('Pesquisar').fill('7894910017066');
  const found = rows(page).filter({ hasText: '7894910017066' });
  await found.getByRole('button').first().click();
  await expect(page.getByText('Preço Regular')).toBeVisible();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(found).toBeVisible();
});

test('a way back from a product or the filters loads the list only once', async ({
  page,
  sandbox,
  open,
}) => {
  await openBiscuits(page, open);
  const before = sandbox.received(PRODUCTS).length;
  const openers = [
    rows(page).first().getByRole('button').first(),
    page.getByLabel('Abrir filtros'),
  ];
  for (const [place, opener] of openers.entries()) {
    await waitForIdle(page, sandbox);
    await opener.click();
    await expect(heading(page, 'Produtos')).toBeHidden();
    // By then the kept rows are outdated, so the list is fetched again when the user comes back.
    await page.clock.fastForward(60_000);
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await expect(rows(page).first()).toBeVisible();
    await expect.poll(() => sandbox.received(PRODUCTS).length - before).toBe(place + 1);
  }
});

test('a product without a bar code opens all the same', async ({ page, sandbox, open }) => {
  sandbox.mockResponse(PRODUCTS, {
    // biome-ignore lint/suspicious/noExplicitAny: a service's answer
    transform: (sold: any[]) =>
      sold.map(({ info: { _ean, _unit, ...info }, ...row }) => ({ ...row, info })),
  });
  await openBiscuits(page, open);
  await rows(page).first().getByRole('button').first().click();
  await expect(page.getByText('Preço Regular')).toBeVisible();
  await expect(page.getByText('Venda Líquida')).toBeVisible();
});

test('a product page that was left open over night has price and stock refreshed in the morning', async ({
  page,
  sandbox,
  open,
}) => {
  await openBiscuits(page, open);
  await rows(page).first().getByRole('button').first().click();
  await expect(page.getByText('Preço Regular')).toBeVisible();
  sandbox.mockResponse(PRODUCT, {
    transform: (product) => ({ ...product, priceCurrent: '123.45', stockInventory: '678' }),
  });
  await sleepUntil(page, sandbox.clock, '2026-03-11T10:00:00Z');
  await expect(page.getByText('R$ 123,45')).toBeVisible();
  await expect(page.getByText(/^678 /)).toBeVisible();

  // Without reception the page shows what it had, and says nothing about it. The product is looked up by its SKU, and
  // then by its bar code: these are two calls.
  sandbox.mockResponse(PRODUCT, { status: 500 });
  const requestCount = sandbox.received(PRODUCT).length;
  await sleepUntil(page, sandbox.clock, '2026-03-12T10:00:00Z');
  await expect.poll(() => sandbox.received(PRODUCT).length).toBe(requestCount + 2);
  await waitForIdle(page, sandbox);
  expect(await page.getByText('Houve um erro ao consultar o produto').count()).toBe(0);
  await expect(page.getByText('R$ 123,45')).toBeVisible();
});

test.describe('in the commercial mode', () => {
  test.use({ person: 'commercial' });

  test('while the user’s lists load, the page doesn’t say that there are none', async ({
    page,
    sandbox,
    open,
  }) => {
    const mend = sandbox.mockResponse(LISTS, { failure: 'no response' });
    await openSales(page, open);
    await page.getByRole('button', { name: 'Abrir filtros' }).click();
    await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).click();
    await page.getByRole('button', { name: 'Aplicar Filtros' }).click();
    await page.getByRole('button', { name: 'Lista', exact: true }).click();
    await expect.poll(() => sandbox.received(LISTS).length).toBe(1);
    await expect(page.getByText('Nada para mostrar')).toBeHidden();
    await page.clock.fastForward(61_000);
    mend();
    await page.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(page.getByRole('button', { name: /^Café Da Manhã/ })).toBeVisible();
  });

  test('a product that is taken out of a list does not come back with a late answer', async ({
    page,
    sandbox,
    open,
  }) => {
    await openSales(page, open);
    await page.getByRole('button', { name: 'Abrir filtros' }).click();
    await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).click();
    await page.getByRole('button', { name: 'Aplicar Filtros' }).click();
    await page.getByRole('button', { name: 'Lista', exact: true }).click();
    await page.getByRole('button', { name: /^Café Da Manhã/ }).click();
    const pick = page.getByRole('button', { name: 'Selecione itens' });
    await expect(pick).toBeVisible();
    await expect(rows(page).first()).toHaveAttribute('aria-setsize', '12');

    // The phone wakes and refreshes the list. That answer comes only after the product was taken out.
    const lists = sandbox.holdResponse('POST /user-list/listDetail');
    await sleepUntil(page, sandbox.clock, '2026-03-10T21:20:00Z');
    await lists.arrived();
    await pick.click();
    await rows(page).first().getByRole('checkbox').click();
    await page.getByRole('button', { name: 'Excluir itens (1)' }).click();
    await page.getByRole('button', { name: 'Sim, excluir' }).click();
    await lists.arrived(2);
    lists.releaseOne(1);
    await expect(rows(page).first()).toHaveAttribute('aria-setsize', '11');
    const late = page.waitForResponse(/listDetail/);
    lists.release();
    await (await late).finished();
    await expect(page.getByRole('button', { name: 'Selecionar tudo (11)' })).toBeVisible();
  });

  test('products that are picked while others join a list, or leave it, stay picked', async ({
    page,
    sandbox,
    open,
  }) => {
    await openSales(page, open);
    await applyFilters(page, () =>
      page.getByRole('switch', { name: 'Mudar para visualização comercial' }).click(),
    );
    for (const title of ['Mercearia', 'Biscoitos']) await goDown(page, title);
    const pick = (place: number) => rows(page).nth(place).getByRole('checkbox').click();
    const picked = page.getByRole('checkbox', { checked: true });

    await page.getByRole('button', { name: 'Selecione itens' }).click();
    await pick(0);
    await page.getByRole('button', { name: 'Adicionar à lista' }).click();
    await page.getByRole('dialog').getByRole('checkbox').first().click();
    const joining = sandbox.holdResponse('POST /user-list/addMaterial');
    await page.getByRole('button', { name: 'Adicionar', exact: true }).click();
    await joining.arrived();
    await pick(1);
    await page.clock.fastForward(30_000);
    await expect(page.getByText('Processando...')).toBeVisible();
    joining.release();
    await expect(page.getByText('Adicionado à lista')).toBeVisible();
    await expect(picked).toHaveCount(1);

    await page.getByRole('button', { name: 'Cancelar' }).click();
    await page.getByRole('button', { name: 'Lista', exact: true }).click();
    await page.getByRole('button', { name: /^Café Da Manhã/ }).click();
    await page.getByRole('button', { name: 'Selecione itens' }).click();
    await pick(0);
    const leaving = sandbox.holdResponse('POST /user-list/removeMaterial');
    await page.getByRole('button', { name: 'Excluir itens (1)' }).click();
    await page.getByRole('button', { name: 'Sim, excluir' }).click();
    await leaving.arrived();
    await pick(1);
    leaving.release();
    await expect(page.getByText('Item excluido com sucesso !')).toBeVisible();
    await expect(picked).toHaveCount(1);
  });

  test('picked products go into a list, are compared there, and leave it again', async ({
    page,
    sandbox,
    open,
  }) => {
    await openSales(page, open);
    await page.getByRole('button', { name: 'Abrir filtros' }).click();
    await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).click();
    await page.getByRole('button', { name: 'Aplicar Filtros' }).click();
    for (const title of ['Mercearia', 'Biscoitos']) await goDown(page, title);

    await page.getByRole('button', { name: 'Selecione itens' }).click();
    await rows(page).nth(0).getByRole('checkbox').click();
    await rows(page).nth(1).getByRole('checkbox').click();
    await expect(page.getByText('Itens selecionados (2)')).toBeVisible();
    await page.getByRole('button', { name: 'Adicionar à lista' }).click();
    const dialog = page.getByRole('dialog');
    await expect(dialog.getByRole('button', { name: 'Adicionar', exact: true })).toBeDisabled();
    await dialog.getByRole('button', { name: 'Criar nova lista' }).click();
    await dialog.getByPlaceholder('Digite o nome da lista').fill('biscoitos de leite ');
    // The answer to the new list gets lost. The list is there all the same, and only once.
    sandbox.mockResponse('POST /user-list/create', { status: 504, times: 1, isProcessed: true });
    await dialog.getByRole('button', { name: 'Criar lista' }).click();
    await expect(page.getByText('Lista criada com sucesso !')).toBeVisible();
    const [sent] = sandbox.received('POST /user-list/create');
    expect(sent?.body.description).toBe('biscoitos de leite ');

    await page.getByRole('button', { name: 'Lista', exact: true }).click();
    const made = page.getByRole('button', { name: /^Biscoitos De Leite/ });
    await expect(made).toHaveCount(1);
    await made.click();
    await expect(heading(page, 'Biscoitos De Leite')).toBeVisible();
    await expect(rows(page)).toHaveCount(2);
    await page.getByRole('button', { name: 'Comparar à lista' }).click();
    await expect(rows(page).first()).toContainText('2025');
    await page.getByRole('button', { name: 'Tela anterior' }).click();

    await page.getByRole('button', { name: 'Selecione itens' }).click();
    await expect(page.getByRole('button', { name: 'Selecionar tudo (2)' })).toBeVisible();
    await rows(page).first().getByRole('checkbox').click();
    const remove = async () => {
      await page.getByRole('button', { name: 'Excluir itens (1)' }).click();
      await page.getByRole('button', { name: 'Sim, excluir' }).click();
    };
    sandbox.mockResponse('POST /user-list/removeMaterial', { status: 500, times: 1 });
    await remove();
    await expect(page.getByText('Erro ao excluir item')).toBeVisible();
    await expect(rows(page)).toHaveCount(2);
    await remove();
    await expect(page.getByText('Item excluido com sucesso !')).toBeVisible();
    await expect(rows(page)).toHaveCount(1);
    expect(sandbox.received('POST /user-list/removeMaterial')).toHaveLength(2);

    await page.reload();
    await expect(heading(page, 'Biscoitos De Leite')).toBeVisible();
    await expect(rows(page)).toHaveCount(1);
  });
});
