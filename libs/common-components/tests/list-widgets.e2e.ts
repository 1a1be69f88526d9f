import { expect, type Page, test } from '@sandbox/test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a product row is one button, apart from its tags', async ({ page }) => {
  await page.goto('/gallery?so=products');
  const taps = page.getByRole('status', { name: 'Toques' });
  const row = button(page, /^Pão de Forma Integral 500g EAN 7891000100103/);

  await page.getByText('Expira hoje').click();
  await page.getByText('Com o conferente').click();
  await expect(taps).toBeEmpty();
  // The picture's place, below the tag.
  const box = await page.getByText('Expira hoje').boundingBox();
  await page.mouse.click((box?.x ?? 0) + 10, (box?.y ?? 0) + 60);
  await expect(taps).toHaveText('produto');
  await expect(row.getByRole('button')).toHaveCount(0);

  await button(page, 'Remover').click();
  await expect(taps).toHaveText('remover');
  await page.getByText('Ponta de gôndola').click();
  await expect(taps).toHaveText('cartão');
});

test('a picture that can’t be loaded is asked for only once', async ({ page, open }) => {
  const asked: string[] = [];
  // Neither the pictures nor the one that stands in for them can be loaded.
  await page.route(/default-product/, (route) => route.abort());
  await page.route(/pictures/, (route) => {
    asked.push(route.request().url());
    return route.abort();
  });
  await open('/task/rg/list/sections');
  await button(page, 'Padaria').click();
  await expect.poll(() => asked).not.toHaveLength(0);
  // Until the next page has opened, there is time for a second request.
  await button(page, 'Abrir filtros').click();
  await expect(page.getByRole('heading', { name: 'Filtros' })).toBeVisible();
  expect(asked.filter((url) => url === asked[0])).toHaveLength(1);
});

test('the bar for choosing several items offers to choose all, and then to remove them', async ({
  page,
}) => {
  await page.goto('/gallery?so=sections');
  const calls = page.getByRole('status', { name: 'Chamadas' });
  await expect(page.getByText('8 itens por resolver')).toBeVisible();
  await expect(page.getByText('1 item por resolver')).toBeVisible();

  await button(page, 'Selecione itens').click();
  await button(page, 'Selecionar tudo').click();
  await button(page, 'Eliminar').click();
  await expect(calls).toHaveText('eliminar');
  await button(page, 'Selecionar tudo').click();
  await button(page, 'Cancelar').click();
  await expect(calls).toHaveText('eliminar, cancelar');
  await expect(button(page, 'Selecione itens')).toBeVisible();
});

test.describe('shortly before the deadline', () => {
  test.use({ now: '2026-03-02T16:58:30-03:00' });

  test('the time left counts down until it is up', async ({ page }) => {
    await page.goto('/gallery?so=notices');
    const hasTime = page.getByRole('status', { name: 'No prazo' });
    await expect(page.getByText('Faltam 2min')).toBeVisible();
    await expect(hasTime).toHaveText('true');
    await page.clock.runFor(60_000);
    await expect(page.getByText('Faltam 1min')).toBeVisible();
    await page.clock.runFor(60_000);
    await expect(page.getByText('Fora de horário')).toBeVisible();
    await expect(hasTime).toHaveText('false');
  });
});
