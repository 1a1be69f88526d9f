import { expect, goOfflineBriefly, sleepUntil, test } from '@sandbox/test';
import { applyFilters, card, choose, goDown, heading, openSales } from './steps';

test.use({ now: '2026-03-10T19:20:00Z' });

const STORES = 'POST /br/daily/store';
const FAILED = 'Não foi possível carregar';

test('figures that could not be loaded are not shown as an empty list', async ({
  page,
  sandbox,
  open,
}) => {
  const mend = sandbox.mockResponse(STORES, { status: 500 });
  await openSales(page, open);
  await expect(page.getByText(FAILED)).toBeVisible();
  await expect(page.getByText('A lista está vazia')).toBeHidden();
  mend();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(card(page, 'B031')).toBeVisible();

  await card(page, 'B031').click();
  await expect(page.getByText('Última atualização')).toBeVisible();
  sandbox.mockResponse(STORES, { status: 500 });
  await page.getByRole('button', { name: 'Atualizar' }).click();
  await expect(page.getByText(FAILED)).toBeVisible();
});

test('calls that are never answered do not hold up later ones', async ({ page, sandbox, open }) => {
  const mend = sandbox.mockResponse(STORES, { failure: 'no response' });
  await openSales(page, open);
  const again = page.getByRole('button', { name: 'Tentar novamente' });
  // A browser has six connections to a service. An unanswered call must free its own.
  for (let tries = 1; tries <= 6; tries++) {
    await expect.poll(() => sandbox.received(STORES).length).toBe(tries);
    await page.clock.fastForward(61_000);
    if (tries === 6) mend();
    await again.click();
  }
  await expect(card(page, 'B031')).toBeVisible();
});

test('figures are brought up to date as soon as the network is back', async ({
  page,
  sandbox,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'B031')).toBeVisible();
  const mend = sandbox.mockResponse(STORES, { failure: 'connection reset' });
  await page.getByRole('button', { name: 'Atualizar' }).click();
  await expect(page.getByText(FAILED)).toBeVisible();
  const requestCount = sandbox.received(STORES).length;
  mend();
  await goOfflineBriefly(page);
  await expect(card(page, 'B031')).toBeVisible();
  expect(sandbox.received(STORES).length).toBeGreaterThan(requestCount);
});

test('a phone that had no network when the app started loads its figures, too, once it has', async ({
  page,
  sandbox,
  open,
}) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  const mend = sandbox.mockResponse(STORES, { failure: 'connection reset' });
  await openSales(page, open);
  await expect(page.getByText(FAILED)).toBeVisible();
  mend();
  // Such a phone never hears that it went offline.
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await expect(card(page, 'B031')).toBeVisible();
});

test('a period that is chosen while figures load is shown in the end, and still on the next day', async ({
  page,
  sandbox,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'B031')).toBeVisible();
  const day = await card(page, 'B031').innerText();
  const held = sandbox.holdResponse(STORES);
  await page.getByRole('button', { name: 'Atualizar' }).click();
  await held.arrived();
  await expect(card(page, 'B031')).toBeVisible();
  await page.getByRole('button', { name: 'Visualizar por' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('switch', { name: 'Vendas Acumuladas' }).click();
  await expect(dialog.getByText('Hoje: 01/03/2026 - 10/03/2026')).toBeVisible();
  await dialog.getByRole('button', { name: 'Dispensar' }).click();
  held.release();
  await expect(card(page, 'B031')).not.toHaveText(day, { useInnerText: true });
  expect(sandbox.received(STORES).at(-1)?.body.isMonth).toBe(true);

  // The phone is left on overnight, and the first refresh in the morning fails.
  const before = await card(page, 'B031').innerText();
  const mend = sandbox.mockResponse(STORES, { status: 503 });
  const refused = page.waitForResponse((it) => it.status() === 503);
  await sleepUntil(page, sandbox.clock, '2026-03-11T06:00:00Z');
  await (await refused).finished();
  await expect(card(page, 'B031')).toHaveText(before, { useInnerText: true });
  await expect(page.getByText('Hoje: 01/03/2026 - 10/03/2026')).toBeVisible();
  mend();
  await sleepUntil(page, sandbox.clock, '2026-03-11T13:00:00Z');
  await expect(card(page, 'B031')).not.toHaveText(before, { useInnerText: true });
  await expect(page.getByText('Hoje: 01/03/2026 - 11/03/2026')).toBeVisible();
});

test('all that is chosen in the dialog of the period goes out in one request', async ({
  page,
  sandbox,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'B031')).toBeVisible();
  const day = await card(page, 'B031').innerText();
  const requestCount = sandbox.received(STORES).length;
  await page.getByRole('button', { name: 'Visualizar por' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('radio', { name: 'Comparação data' }).click();
  await dialog.getByRole('switch', { name: 'Vendas Acumuladas' }).click();
  await dialog.getByRole('button', { name: 'Aplicar' }).click();
  await expect(card(page, 'B031')).not.toHaveText(day, { useInnerText: true });
  await page.waitForLoadState('networkidle');
  const sent = sandbox.received(STORES).slice(requestCount);
  expect(sent.map(({ body }) => [body.filterType, body.isMonth])).toEqual([['dap', true]]);
});

test('chosen filters still hold when the module is opened again', async ({
  page,
  sandbox,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'B031')).toContainText('R$');
  await applyFilters(page, async () => {
    await choose(page, 'Ver Por', 'Clientes');
    await choose(page, 'Ordenar por', 'Menor À Maior');
    await choose(page, 'Tipo de venda', 'Televendas');
  });
  await expect(page.getByText('Filtros Aplicados')).toBeVisible();
  await expect(card(page, 'B031')).not.toContainText('R$');
  expect(sandbox.received(STORES).at(-1)?.body.invoice).toBe('telesales');

  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await page.getByRole('button', { name: 'Vendas Online' }).click();
  await expect(heading(page, 'Lojas')).toBeVisible();
  await expect(page.getByText('Clientes', { exact: true })).toBeVisible();
  await expect.poll(() => sandbox.received(STORES).at(-1)?.body.invoice).toBe('telesales');
});

test('after a change of order the list begins at the top', async ({ page, open }) => {
  await page.setViewportSize({ width: 390, height: 500 });
  await openSales(page, open);
  await goDown(page, 'B031');
  const first = page.getByRole('listitem').and(page.locator('[aria-posinset="1"]'));
  await expect(first).toBeInViewport();
  await page.mouse.move(200, 400);
  // A list that is still being drawn doesn't move yet.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(first).not.toBeInViewport({ timeout: 1000 });
  }).toPass();
  await applyFilters(page, () => choose(page, 'Ordenar por', 'Menor À Maior'));
  await expect(first).toBeInViewport();
});

test('in the list of all stores that sell a sector, a card opens its own store', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  await card(page, 'B031').click();
  await page.getByRole('button', { name: 'Venda Líq.' }).click();
  await expect(card(page, 'Mercearia')).toBeVisible();
  await applyFilters(page, () =>
    page.getByRole('switch', { name: 'Resultados das lojas por setor' }).click(),
  );
  await expect(heading(page, 'Setor/Lojas')).toBeVisible();
  await page.getByRole('tab', { name: 'Bebidas' }).click();
  await expect(page.getByRole('tab', { name: 'Bebidas' })).toHaveAttribute('aria-selected', 'true');
  // The store that the user came through is still named above the figures of all stores.
  await expect(page.getByText('B031 / Venda Líquida')).toBeVisible();
  await card(page, 'B034').click();
  await expect(heading(page, 'Bebidas')).toBeVisible();
  await expect(page.getByText('B034 / Venda Líquida')).toBeVisible();
  await expect(page).toHaveURL(/dashboard\/sectors\/.*storeId=34/);
  await expect(page.getByText('Última atualização')).toBeVisible();
});

test('a chosen sector keeps its name on the filter page, even if another filter empties the list', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  await goDown(page, 'B031');
  await expect(card(page, 'Mercearia')).toBeVisible();
  await applyFilters(page, async () => {
    await choose(page, 'Setores', 'Bebidas');
    await choose(page, 'UF', 'SP');
  });
  await expect(page.getByText('A lista está vazia')).toBeVisible();
  await page.getByRole('button', { name: 'Abrir filtros' }).click();
  await expect(page.getByText('Bebidas')).toBeVisible();
  // A second tap on the sector takes the choice back.
  await choose(page, 'Setores', 'Bebidas');
  await expect(page.getByText('Bebidas')).toBeHidden();
});

test.describe('on a small phone in large letters', () => {
  // Large letters take as much room as usual ones on an even smaller screen.
  test.use({ viewport: { width: 246, height: 492 } });

  test('no figure covers the name of its sale type', async ({ page, open }) => {
    await openSales(page, open);
    await card(page, 'B034').click();
    const name = page.getByText('Venda Centralizada');
    const overlap = await name.evaluate((element) => {
      const textOf = (node: Element) => {
        const range = document.createRange();
        range.selectNodeContents(node);
        return range.getBoundingClientRect();
      };
      const [a, b] = [textOf(element), textOf(element.nextElementSibling ?? element)];
      return a.right > b.left && (a.top + a.bottom) / 2 > b.top;
    });
    expect(overlap).toBe(false);
  });
});
