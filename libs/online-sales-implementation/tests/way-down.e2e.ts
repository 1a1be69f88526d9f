import { expect, type Page, test } from '@sandbox/test';
import { applyFilters, card, choose, goDown, heading, openSales } from './steps';

const money = (text: string) =>
  Number((text.match(/R\$\s?([\d.]+,\d\d)/)?.[1] ?? '').replaceAll('.', '').replace(',', '.'));

/** The sales on the card of a list. */
const figureOn = async (page: Page, title: string) => money(await card(page, title).innerText());

test.describe('the first list has only what the user answers for', () => {
  // A list draws only what is in sight, and its best-selling stores are others each day.
  test.use({ viewport: { width: 390, height: 20_000 } });

  for (const { person, title, own, other } of [
    { person: 'office', title: 'Bandeiras', own: 'Lavrento', other: undefined },
    { person: 'director', title: 'Bandeiras', own: 'Quenby', other: 'Lavrento' },
    { person: 'regional', title: 'Regionais', own: 'Paraíba', other: 'Pernambuco' },
    { person: 'manager', title: 'Lojas', own: 'B034', other: 'B060' },
    { person: 'commercial', title: 'Lojas', own: 'B060', other: 'B070' },
  ] as const) {
    test.describe(person, () => {
      test.use({ person });
      test(`the list "${title}"`, async ({ page, open }) => {
        await openSales(page, open);
        await expect(heading(page, title)).toBeVisible();
        await expect(card(page, own)).toBeVisible();
        if (other) await expect(card(page, other)).toHaveCount(0);
      });
    });
  }
});

test.describe('head office', () => {
  test.use({ person: 'office', now: '2026-03-10T19:20:00Z' });

  test('compares one figure after the other without looking for its place again', async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await card(page, 'Quenby').click();
    const margin = page.getByRole('button', { name: 'Margem' });
    await margin.scrollIntoViewIfNeeded();
    const place = await margin.boundingBox();
    await margin.click();
    await expect(heading(page, 'Regionais')).toBeVisible();
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await expect.poll(() => margin.boundingBox()).toEqual(place);
    // Whoever wants to leave taps the same place again.
    await expect(page.getByRole('button', { name: 'Tela anterior' })).toBeInViewport();
    // A dialog's list has the same history entry, and begins at its own top.
    await page.getByRole('button', { name: 'Loja', exact: true }).click();
    await expect(page.getByPlaceholder('Buscador')).toBeInViewport();
  });

  test('finds its place again although another filter has the figures loaded anew', async ({
    page,
    open,
    sandbox,
  }) => {
    await openSales(page, open);
    await card(page, 'Quenby').click();
    const margin = page.getByRole('button', { name: 'Margem' });
    await margin.click();
    await expect(heading(page, 'Regionais')).toBeVisible();
    await applyFilters(page, () => choose(page, 'Tipo de venda', 'Televendas'));
    const held = sandbox.holdResponse('POST /br/daily/flag');
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await held.arrived();
    await expect(margin).not.toBeInViewport();
    held.release();
    await expect(margin).toBeInViewport();
  });

  test('goes from the whole group down to one product, whose store is known', async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await goDown(page, 'Quenby');
    await expect(heading(page, 'Regionais')).toBeVisible();
    await goDown(page, 'Paraíba');
    await expect(page.getByText('Quenby / Paraíba / Venda Líquida')).toBeVisible();
    const store = await figureOn(page, 'B031');
    await goDown(page, 'B031');
    await expect(heading(page, 'Setores')).toBeVisible();
    await expect(card(page, 'Mercearia')).toBeVisible();
    const sectors = await page.getByRole('listitem').allInnerTexts();
    expect(sectors.reduce((sum, text) => sum + money(text), 0)).toBeCloseTo(store, 0);

    await goDown(page, 'Mercearia');
    await card(page, 'Graos').click();
    await expect(heading(page, 'Graos - Farinaceos')).toBeVisible();
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await goDown(page, 'Biscoitos');
    await expect(heading(page, 'Produtos')).toBeVisible();
    // Other apps read on the device what was opened last.
    const key = 'CapacitorStorage.@onlineSalesStorage/allCtx';
    await expect
      .poll(async () =>
        JSON.parse((await page.evaluate((it) => localStorage.getItem(it), key)) ?? ''),
      )
      .toEqual([
        { ctx: 'flags', id: 3 },
        { ctx: 'regionals', id: 12 },
        { ctx: 'stores', id: 31 },
        { ctx: 'sectors', id: 68 },
        { ctx: 'sectorsByStore', id: 68 },
        { ctx: 'sectionsByStore', id: 6806 },
      ]);
    await page.getByRole('listitem').first().getByRole('button').first().click();
    await expect(page.getByText('Estoque', { exact: true })).toBeVisible();
    await expect(page.getByText('B031', { exact: true })).toBeVisible();
    await expect(page.getByText('Preço Regular')).toBeVisible();

    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await page.getByRole('button', { name: 'Início' }).click();
    await expect(heading(page, 'Bandeiras')).toBeVisible();
    // On the first list the button changes nothing: one step back still leads out of the module.
    await page.getByRole('button', { name: 'Início' }).click();
    await expect(heading(page, 'Bandeiras')).toBeVisible();
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await expect(page.getByRole('tab', { name: 'Gestão' })).toBeVisible();
  });

  test('goes straight to a store, and from there as far down as anybody', async ({
    page,
    open,
  }) => {
    await openSales(page, open);
    await expect(card(page, 'Quenby')).toBeVisible();
    await page.getByRole('button', { name: 'Loja', exact: true }).click();
    await page.getByRole('radio', { name: /B034/ }).click();
    await page.getByRole('button', { name: 'Aplicar' }).click();
    await page.getByRole('button', { name: 'Participação por tipo de venda' }).click();
    await expect(page.getByRole('button', { name: 'Varejo' })).toBeVisible();
    await page.getByRole('button', { name: 'Tela anterior' }).click();

    await page.getByRole('button', { name: 'Venda Líq.' }).click();
    await goDown(page, 'Mercearia');
    await goDown(page, 'Biscoitos');
    await page.getByRole('listitem').first().getByRole('button').first().click();
    await expect(page.getByText('B034', { exact: true })).toBeVisible();
    await expect(page.getByText('Estoque', { exact: true })).toBeVisible();
  });

  test('taps a measure and gets its figures, in its own unit', async ({ page, open }) => {
    await openSales(page, open);
    const years = (await card(page, 'Quenby').innerText()).match(/20\d\d\s+R\$.+/g) ?? [];
    expect(new Set(years).size).toBe(2);
    await card(page, 'Quenby').click();
    const total = page.getByRole('button', { name: 'Venda Líq.' });
    await expect(total).toContainText(years.join(' '), { useInnerText: true });
    await page.getByRole('button', { name: 'Margem' }).click();
    await expect(card(page, 'Paraíba')).toContainText(/\d\d\.\d\d%/);
    await expect(card(page, 'Paraíba')).toContainText('pp');
    await expect(card(page, 'Paraíba')).not.toContainText('R$');
  });
});

test('the store choice opens the store that is marked, and "Início" leads one step back', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'B031')).toBeVisible();
  const choice = page.getByRole('button', { name: 'Loja', exact: true });
  await choice.click();
  const dialog = page.getByRole('dialog');
  const apply = dialog.getByRole('button', { name: 'Aplicar' });
  await dialog.getByPlaceholder('Buscador').fill('b034');
  await dialog.getByRole('radio', { name: /B034/ }).click();
  await apply.click();
  await expect(heading(page, /B034/)).toBeVisible();
  await expect(page.getByText('Última atualização')).toBeVisible();
  await page.getByRole('button', { name: 'Início' }).click();
  await expect(heading(page, 'Lojas')).toBeVisible();

  await choice.click();
  await dialog.getByPlaceholder('Buscador').fill('b031');
  await expect(apply).toBeEnabled();
});

test('"Início" leads to the first list, also from a screen that was opened by its address', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'B031')).toBeVisible();
  await open('/online-sales/list/sectors/store/storeId=31');
  await expect(card(page, 'Mercearia')).toBeVisible();
  await page.getByRole('button', { name: 'Início' }).click();
  await expect(heading(page, 'Lojas')).toBeVisible();
});

test('the next user of a device does not see what the last one was shown', async ({
  page,
  open,
}) => {
  await openSales(page, open);
  await expect(card(page, 'B031')).toBeVisible();
  // Pretends that another user has left this record on the device.
  await page.evaluate(() => {
    const key = 'CapacitorStorage.@onlineSalesStorage/@initConfigOnlineSales';
    const stored = JSON.parse(JSON.parse(localStorage.getItem(key) ?? '""'));
    localStorage.setItem(key, JSON.stringify(JSON.stringify({ ...stored, userAd: 'OUTRA' })));
  });
  await open('/online-sales');
  await page.waitForLoadState('networkidle');
  // Without a record of the present user, the module leads on to no list.
  await expect(page).toHaveURL(/online-sales$/);
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('the back button closes a dialog, then leads up and at last out of the module', async ({
    page,
    phone,
    open,
  }) => {
    await openSales(page, open);
    await goDown(page, 'B031');
    await expect(card(page, 'Mercearia')).toBeVisible();
    await page.getByRole('button', { name: 'Visualizar por' }).click();
    await expect(page.getByRole('dialog')).toBeVisible();
    await phone.emit('backButton');
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(heading(page, 'Setores')).toBeVisible();
    await phone.emit('backButton');
    await expect(heading(page, /B031/)).toBeVisible();
    await phone.emit('backButton');
    await expect(heading(page, 'Lojas')).toBeVisible();
    await phone.emit('backButton');
    await expect(page.getByRole('tab', { name: 'Gestão' })).toBeVisible();
  });
});
