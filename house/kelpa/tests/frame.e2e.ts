import { expect, type Page, showKeyboard, test } from '@sandbox/test';

const searchField = (page: Page) => page.getByPlaceholder('Buscar por pedido ou fornecedor');

test.beforeEach(async ({ page }) => {
  await page.goto('/gallery?so=frame');
  await searchField(page).waitFor();
  // A font that loads late would move everything below its texts.
  await page.evaluate(async () => void (await document.fonts.ready));
});

/** How far down the page a button begins, in px. */
const top = async (page: Page, name: string) =>
  (await page.getByRole('button', { name, exact: true }).first().boundingBox())?.y ?? 0;

/** How far down the page something ends, in px. */
const end = (box: { y: number; height: number } | null) => (box ? box.y + box.height : Infinity);

test('the header reports the search text, which narrows the list', async ({ page }) => {
  const search = page.getByPlaceholder('Buscar por pedido ou fornecedor');
  await search.fill('1042g');
  await expect(page.getByText(/^Torrada Tradicional/)).toHaveText(['Torrada Tradicional 1042g']);
  await expect(search).toHaveValue('1042g');
});

test('the tab bar stands below the other footer, and neither of them hides the end of the list', async ({
  page,
}) => {
  await page.getByRole('button', { name: 'Selecionar' }).click();
  // One is in the footer that the selection brings up, the other in the tab bar.
  const approve = page.getByRole('button', { name: 'Aprovar', exact: true });
  await expect(approve).toHaveCount(2);
  expect(await top(page, 'Escanear')).toBeLessThan(await top(page, 'Aprovar'));
  const last = page.getByText('Torrada Tradicional 1642g');
  await last.scrollIntoViewIfNeeded();
  expect(end(await last.boundingBox())).toBeLessThanOrEqual(await top(page, 'Aprovar'));
});

test('a floating button that appears late covers no row, and a footer that appears after it covers neither', async ({
  page,
}) => {
  const row = page.getByText('Rosca de Coco 1642g');
  const float = page.getByRole('button', { name: 'Incluir' });
  const scrollToEnd = () => row.evaluate((element) => element.scrollIntoView({ block: 'end' }));
  await page.getByRole('button', { name: 'Escolher loja' }).click();
  await expect(float).toBeVisible();
  await scrollToEnd();
  expect(end(await row.boundingBox())).toBeLessThan(await top(page, 'Incluir'));
  await float.click();
  await expect(page.getByRole('button', { name: 'Salvar pré-coleta' })).toBeVisible();
  await scrollToEnd();
  expect(end(await row.boundingBox())).toBeLessThan(await top(page, 'Incluir'));
  expect(end(await float.boundingBox())).toBeLessThan(await top(page, 'Salvar pré-coleta'));
});

test('buttons at the lower edge rise with a keyboard that lies over the app, and come down with it', async ({
  page,
}) => {
  const before = await top(page, 'Escanear');
  await searchField(page).click();
  await showKeyboard(page, 300);
  await expect.poll(() => top(page, 'Escanear')).toBe(before - 300);
  await showKeyboard(page, 0);
  await expect.poll(() => top(page, 'Escanear')).toBe(before);
});

test('the page makes room for a keyboard only while a field is in use: an iPhone may still count the keyboard of another app', async ({
  page,
}) => {
  const before = await top(page, 'Escanear');
  await showKeyboard(page, 300);
  expect(await top(page, 'Escanear')).toBe(before);
  await searchField(page).click();
  await expect.poll(() => top(page, 'Escanear')).toBe(before - 300);
  await searchField(page).blur();
  await expect.poll(() => top(page, 'Escanear')).toBe(before);
});

test('the page makes room for a keyboard and takes it back, even if the iPhone doesn’t report the keyboard', async ({
  page,
}) => {
  const before = await top(page, 'Escanear');
  await searchField(page).click();
  await showKeyboard(page, 300, { notifiesPage: false });
  await expect.poll(() => top(page, 'Escanear')).toBe(before - 300);
  // The keyboard is gone, but the field is still in use, as after the phone has slept.
  await showKeyboard(page, 0, { notifiesPage: false });
  await expect.poll(() => top(page, 'Escanear')).toBe(before);
});

test('a user who scrolls through the found rows above the keyboard is not taken back to the search field', async ({
  page,
}) => {
  await page.clock.install();
  await page.getByPlaceholder('Buscar na coleta').fill('Rosca');
  await showKeyboard(page, 300);
  const last = page.getByText('Rosca de Coco 1642g');
  await last.scrollIntoViewIfNeeded();
  await page.clock.runFor(5000);
  await expect(last).toBeInViewport();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  for (const takesFocus of [true, false]) {
    test(`a tap during a search reaches a button of the header, which ${takesFocus ? 'takes' : 'does not take'} the focus`, async ({
      page,
    }) => {
      if (!takesFocus) {
        // As on an iPhone: the button takes no focus, but the field loses it all the same.
        await page.evaluate(() =>
          document.addEventListener('mousedown', (event) => {
            event.preventDefault();
            (document.activeElement as HTMLElement).blur();
          }),
        );
      }
      await page.getByPlaceholder('Buscar por pedido ou fornecedor').fill('Torrada');
      await showKeyboard(page, 260);
      await page.getByText('Torrada Tradicional 1642g').scrollIntoViewIfNeeded();
      await page.getByRole('button', { name: 'Selecionar' }).tap();
      await expect(page.getByRole('button', { name: 'Aprovar', exact: true })).toHaveCount(2);
    });
  }
});
