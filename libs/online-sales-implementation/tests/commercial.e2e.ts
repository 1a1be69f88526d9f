import { clickButton, expect, type Page, test } from '@sandbox/test';
import { applyFilters, card, choose, goDown, heading, openSales } from './steps';

test.use({ person: 'office', now: '2026-03-10T19:20:00Z' });

/** Switches the commercial mode on. @param visionType whose sales it shows @param bySector another switch to turn on */
const goCommercial = (page: Page, visionType: string, bySector?: string) =>
  applyFilters(page, async () => {
    await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).click();
    await choose(page, 'Tipo de Visão', visionType);
    if (bySector) await page.getByRole('switch', { name: bySector }).click();
  });

for (const { visionType, title, owner, bySector } of [
  {
    visionType: 'Bandeiras',
    title: 'Bandeira/Setores',
    owner: 'Lavrento',
    bySector: 'Setor/Bandeiras',
  },
  {
    visionType: 'Regionais',
    title: 'Regional/Setores',
    owner: 'Paraíba',
    bySector: 'Setor/Regionais',
  },
  { visionType: 'Lojas', title: 'Loja/Setores', owner: 'B034', bySector: 'Setor/Lojas' },
]) {
  test(`the commercial mode of ${visionType.toLowerCase()} leads from sectors to products`, async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await expect(card(page, 'Quenby')).toBeVisible();
    await goCommercial(page, visionType);
    await expect(heading(page, title)).toBeVisible();
    await goDown(page, 'Mercearia');
    await expect(heading(page, 'Setor/Seções')).toBeVisible();
    await goDown(page, 'Biscoitos');
    await expect(page.getByRole('listitem').first()).toContainText('SKU');
    await page.getByRole('button', { name: 'Início' }).click();
    await expect(heading(page, 'Bandeiras')).toBeVisible();
    await expect(page.getByText('Modo Comercial')).toBeHidden();
  });

  test(`the commercial mode of ${visionType.toLowerCase()} can show all that sell one sector`, async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await expect(card(page, 'Quenby')).toBeVisible();
    await goCommercial(page, visionType, `Resultados das ${visionType.toLowerCase()} por setor`);
    await expect(heading(page, bySector)).toBeVisible();
    await page.getByRole('tab', { name: 'Bebidas' }).click();
    await card(page, owner).click();
    await expect(heading(page, owner)).toBeVisible();
    await expect(page.getByText('Bebidas / Venda Líquida')).toBeVisible();
    await page.getByRole('button', { name: 'Venda Líq.' }).click();
    await expect(card(page, 'Cervejas')).toBeVisible();
    await expect(card(page, 'Biscoitos')).toHaveCount(0);
  });
}

test('results by sector belong to the commercial mode, which can be tried again after a failure', async ({
  page,
  sandbox,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'Quenby')).toBeVisible();

  // The results by sector that are switched on belong to a view that isn't opened.
  await page.getByRole('button', { name: 'Abrir filtros' }).click();
  await page.getByRole('switch', { name: 'Mudar para visualização comercial' }).click();
  await page.getByRole('switch', { name: 'Resultados das bandeiras por setor' }).click();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(card(page, 'Quenby')).toBeVisible();
  await expect(page.locator('[data-marked]')).toHaveCount(0);

  const mend = sandbox.mockResponse('POST /br/daily/region', { status: 500 });
  await goCommercial(page, 'Regionais');
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  mend();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(card(page, 'Mercearia')).toBeVisible();
  await expect(heading(page, 'Regional/Setores')).toBeVisible();

  // Within that view they are switched at once, and stay so without "Aplicar Filtros".
  await page.getByRole('button', { name: 'Abrir filtros' }).click();
  await page.getByRole('switch', { name: 'Resultados das regionais por setor' }).click();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(heading(page, 'Setor/Regionais')).toBeVisible();
});

test('after a choice of "Mesmas Lojas", a new store still shows its own sales', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'Quenby')).toBeVisible();
  await applyFilters(page, () => choose(page, 'Ver Lojas', 'Mesmas Lojas'));
  await goCommercial(page, 'Lojas');
  // B112 opened this year. "Mesmas Lojas" would leave it out, and can't be switched off in this list.
  await page.getByRole('tab', { name: 'B112' }).click();
  await expect(card(page, 'Mercearia')).toContainText('R$');
});

test.describe('a director', () => {
  test.use({ person: 'director' });

  test('finds only the own regions above the shares, also once another one is chosen', async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await expect(card(page, 'Quenby')).toBeVisible();
    await goCommercial(page, 'Regionais', 'Resultados das regionais por setor');
    await card(page, 'Paraíba').click();
    await clickButton(page, 'Participação por tipo de venda');
    await expect(page).toHaveURL(/participation/);
    const regions = page.getByRole('banner').getByRole('tab');
    const own = await regions.allInnerTexts();
    await regions.nth(1).click();
    await expect(regions.nth(1)).toHaveAttribute('aria-selected', 'true');
    expect(await regions.allInnerTexts()).toEqual(own);
  });
});
