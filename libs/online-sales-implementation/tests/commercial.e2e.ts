import { expect, type Page, test } from '@sandbox/test';
import { card, choose, expectFilters, goDown, heading, openSales } from './steps';

test.use({ person: 'office', now: '2026-03-10T19:20:00Z' });

const goCommercial = (page: Page, vision: string, bySector?: string) =>
  expectFilters(page, async () => {
    await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).tap();
    await choose(page, 'Tipo de Visão', vision);
    if (bySector) await page.getByRole('switch', { name: bySector }).tap();
  });

for (const [vision, title, owner, bySector] of [
  ['Bandeiras', 'Bandeira/Setores', 'Lavrento', 'Setor/Bandeiras'],
  ['Regionais', 'Regional/Setores', 'Paraíba', 'Setor/Regionais'],
  ['Lojas', 'Loja/Setores', 'B034', 'Setor/Lojas'],
] as const) {
  test(`by ${vision.toLowerCase()}, the way leads from sectors to products`, async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await expect(card(page, 'Quenby')).toBeVisible();
    await goCommercial(page, vision);
    await expect(heading(page, title)).toBeVisible();
    await goDown(page, 'Mercearia');
    await expect(heading(page, 'Setor/Seções')).toBeVisible();
    await goDown(page, 'Biscoitos');
    await expect(page.getByRole('listitem').first()).toContainText('SKU');
    await page.getByRole('button', { name: 'Início' }).tap();
    await expect(heading(page, 'Bandeiras')).toBeVisible();
    await expect(page.getByText('Modo Comercial')).toBeHidden();
  });

  test(`by ${vision.toLowerCase()}, one sector is followed through its owners`, async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await expect(card(page, 'Quenby')).toBeVisible();
    await goCommercial(page, vision, `Resultados das ${vision.toLowerCase()} por setor`);
    await expect(heading(page, bySector)).toBeVisible();
    await page.getByRole('tab', { name: 'Bebidas' }).tap();
    await card(page, owner).tap();
    await expect(heading(page, owner)).toBeVisible();
    await expect(page.getByText('Bebidas / Venda Líquida')).toBeVisible();
    await page.getByRole('button', { name: 'Venda Líq.' }).tap();
    await expect(card(page, 'Cervejas')).toBeVisible();
    await expect(card(page, 'Biscoitos')).toHaveCount(0);
  });
}

test('without an answer the commercial view waits, and says so when there is none', async ({
  page,
  sandbox,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'Quenby')).toBeVisible();
  await page.getByRole('button', { name: 'Abrir filtros' }).tap();
  const held = sandbox.hold('POST /br/daily/region');
  sandbox.on('POST /br/daily/region', { status: 500 });
  await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).tap();
  await choose(page, 'Tipo de Visão', 'Regionais');
  await page.getByRole('button', { name: 'Aplicar Filtros' }).tap();
  await held.arrived();
  await expect(heading(page, 'Filtros')).toBeVisible();
  held.release();
  await expect(page.getByText('Não foi possível carregar esta visão')).toBeVisible();
  await expect(heading(page, 'Filtros')).toBeVisible();
});
