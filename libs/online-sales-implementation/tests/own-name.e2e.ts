import { expect, type Page, test } from '@sandbox/test';
import { applyFilters, card, choose, goDown, heading, openSales } from './steps';

/** Above all figures stand the banner, region and store that they are of. These tests check that the two belong together. */

test.use({ person: 'office', now: '2026-03-10T19:20:00Z' });

const flip = (page: Page, name: string) => page.getByRole('switch', { name }).click();
const back = (page: Page) => page.getByRole('button', { name: 'Tela anterior' }).click();
/** Checks the names above the figures, such as "Quenby / Paraíba / Venda Líquida". */
const named = (page: Page, trail: string) =>
  expect(page.getByText(trail, { exact: true })).toBeVisible();

test('with results by sector switched off again, the figures are still those of the banner in the title', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'Quenby')).toBeVisible();
  await applyFilters(page, async () => {
    await flip(page, 'Mudar para visualização comercial');
    await flip(page, 'Resultados das bandeiras por setor');
  });
  const ofLavrento = await card(page, 'Lavrento').innerText();
  await card(page, 'Lavrento').click();
  await applyFilters(page, () => flip(page, 'Resultados das bandeiras por setor'));
  await expect(heading(page, 'Mercearia')).toBeVisible();
  await named(page, 'Lavrento / Venda Líquida');

  await back(page);
  await page.getByRole('tab', { name: 'Lavrento' }).click();
  await expect(card(page, 'Mercearia')).toHaveText(ofLavrento.replace('Lavrento', 'Mercearia'), {
    useInnerText: true,
  });
  await goDown(page, 'Mercearia');
  await named(page, 'Lavrento / Venda Líquida');
  await expect(card(page, 'Biscoitos')).toBeVisible();
});

test('products are picked in the commercial mode alone: outside of it a tap opens one', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'Quenby')).toBeVisible();
  await applyFilters(page, () => flip(page, 'Mudar para visualização comercial'));
  await goDown(page, 'Mercearia');
  await goDown(page, 'Biscoitos');
  await page.getByRole('button', { name: 'Selecione itens' }).click();
  await expect(page.getByRole('checkbox').first()).toBeVisible();
  await page.getByRole('button', { name: 'Início' }).click();

  for (const name of ['Quenby', 'Paraíba', 'B031', 'Mercearia', 'Biscoitos']) {
    await goDown(page, name);
  }
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await expect(page.getByText('Preço Regular')).toBeVisible();
  await named(page, 'Quenby / Paraíba / B031 /');
});

test('the names above the figures are right after a tab, a step back and the store choice', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  for (const name of ['Quenby', 'Paraíba']) await goDown(page, name);
  await page.getByRole('tab', { name: 'Pernambuco' }).click();
  await named(page, 'Quenby / Pernambuco / Venda Líquida');
  await back(page);
  await page.getByRole('button', { name: 'Venda Líq.' }).click();
  await named(page, 'Quenby / Paraíba / Venda Líquida');

  await page.getByRole('tab', { name: 'Pernambuco' }).click();
  await named(page, 'Quenby / Pernambuco / Venda Líquida');
  await page.getByRole('button', { name: 'Loja', exact: true }).click();
  await page.getByRole('radio', { name: /B034/ }).click();
  await page.getByRole('button', { name: 'Aplicar' }).click();
  await expect(heading(page, /B034/)).toBeVisible();
  await named(page, 'Quenby / Paraíba / Venda Líquida');
});

test.describe('for a store manager', () => {
  test.use({ person: 'manager' });

  test('results by sector do not change the filters and measures of other lists', async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await goDown(page, 'B031');
    await expect(card(page, 'Mercearia')).toBeVisible();
    await applyFilters(page, () => flip(page, 'Resultados das lojas por setor'));
    await expect(heading(page, 'Setor/Lojas')).toBeVisible();
    await back(page);
    await back(page);
    await expect(heading(page, 'Lojas')).toBeVisible();
    await applyFilters(page, () => choose(page, 'Ver Por', 'Clientes'));
    await expect(card(page, 'B031')).not.toContainText('R$');
    await card(page, 'B034').click();
    await expect(page.getByRole('tab', { name: /B034/ })).toHaveAttribute('aria-selected', 'true');
    // The results by sector are still on: the next list has stores, not sectors.
    await page.getByRole('button', { name: 'Margem' }).click();
    await expect(card(page, 'B034')).toContainText('pp');
  });

  test('the store choice works on a list of sections, too', async ({ page, open }) => {
    await openSales(page, open);
    for (const name of ['B031', 'Mercearia']) await goDown(page, name);
    await expect(card(page, 'Biscoitos')).toBeVisible();
    await page.getByRole('button', { name: 'Loja', exact: true }).click();
    await page.getByRole('radio', { name: /B034/ }).click();
    await page.getByRole('button', { name: 'Aplicar' }).click();
    await expect(heading(page, /B034/)).toBeVisible();
  });
});

test('a user’s list has the sales of a region once regions are chosen', async ({ page, open }) => {
  await openSales(page, open);
  await expect(card(page, 'Quenby')).toBeVisible();
  await applyFilters(page, async () => {
    await flip(page, 'Mudar para visualização comercial');
    await choose(page, 'Tipo de Visão', 'Lojas');
  });
  await page.getByRole('button', { name: 'Lista', exact: true }).click();
  await page
    .getByRole('button', { name: /Café Da Manhã/ })
    .first()
    .click();
  const first = page.getByRole('listitem').first();
  await expect(first).toContainText('SKU');
  const ofStore = await first.innerText();
  await applyFilters(page, () => choose(page, 'Tipo de Visão', 'Regionais'));
  await expect(page.getByRole('tab', { name: 'Paraíba' })).toBeVisible();
  await expect(first).toContainText('SKU');
  await expect(first).not.toHaveText(ofStore, { useInnerText: true });
});
