import { button, expect, type Page, test } from '@sandbox/test';

test.beforeEach(async ({ page }) => {
  await page.goto('/gallery?so=virtual-list');
  await page.getByRole('button', { name: 'Abrir lista' }).click();
});

const product = (page: Page, number: number) => page.getByText(new RegExp(` ${number}$`));
const topOf = async (page: Page, number: number) =>
  Math.round((await product(page, number).boundingBox())?.y ?? Number.NaN);

/** Scrolls until the row is in sight and the list has stopped moving. */
async function scrollTo(page: Page, number: number) {
  await page.mouse.move(200, 400);
  while (!(await product(page, number).count())) await page.mouse.wheel(0, 800);
  await product(page, number).scrollIntoViewIfNeeded();
  await expect.poll(() => hasSettled(page, number)).toBe(true);
}

async function hasSettled(page: Page, number: number) {
  const before = await topOf(page, number);
  await page.waitForTimeout(200);
  return before === (await topOf(page, number));
}

test('rows of any height follow each other, and only those in sight are drawn', async ({
  page,
}) => {
  await scrollTo(page, 90);
  const boxes = await page.getByRole('listitem').evaluateAll((rows) =>
    rows
      .map((row) => row.getBoundingClientRect())
      .sort((a, b) => a.top - b.top)
      .map(({ top, bottom }) => ({ top, bottom })),
  );
  const gaps = boxes.slice(1).map((box, row) => Math.round(box.top - (boxes[row]?.bottom ?? 0)));
  expect(new Set(gaps)).toEqual(new Set([16]));
  expect(boxes.length).toBeLessThan(25);
});

test('coming back to a list finds the rows where they were left', async ({ page }) => {
  await scrollTo(page, 90);
  const top = await topOf(page, 90);
  await product(page, 90).click();
  await expect(page.getByRole('heading', { name: 'Detalhe' })).toBeVisible();
  await button(page, 'Tela anterior').click();
  await expect.poll(() => topOf(page, 90)).toBe(top);

  // The list of a dialog over this page doesn't begin at the page's place.
  await button(page, 'Escolher').click();
  await expect(page.getByText('Marca nº 1', { exact: true })).toBeInViewport();
  await button(page, 'Dispensar').click();

  // Opened again, not by the way back, the list begins at its top.
  await button(page, 'Tela anterior').click();
  await button(page, 'Abrir lista').click();
  await expect(product(page, 1)).toBeInViewport();
});

test('a page that another one has covered is still scrolled to the same row', async ({ page }) => {
  await scrollTo(page, 90);
  const top = await topOf(page, 90);
  await button(page, 'Cobrir').click();
  await expect(product(page, 90)).toBeHidden();
  await button(page, 'Descobrir').click();
  await expect.poll(() => topOf(page, 90)).toBe(top);
  await page.waitForTimeout(300);
  expect(await topOf(page, 90)).toBe(top);
});

test('rows that colleagues add above don’t move the row under the thumb', async ({ page }) => {
  await button(page, 'Novos acima').click();
  // The products that colleagues add are numbered from 2001.
  await expect(product(page, 2001)).toBeInViewport();

  await scrollTo(page, 90);
  const top = await topOf(page, 90);
  await button(page, 'Novos acima').click();
  // 1000 at first, and twice two more.
  await expect(page.getByText('1004 itens')).toBeVisible();
  expect(await topOf(page, 90)).toBe(top);

  // In another order the page stays where it is, and other rows stand there.
  await button(page, 'Outra ordem').click();
  await expect(product(page, 90)).toBeHidden();
  await expect(product(page, 915)).toBeVisible();
});

test('the results of a search are shown from their top, even if the list was scrolled far down', async ({
  page,
}) => {
  await scrollTo(page, 90);
  await button(page, 'Buscar').click();
  await expect(product(page, 9)).toBeInViewport();
  await expect.poll(() => hasSettled(page, 9)).toBe(true);
  await expect(product(page, 9)).toBeInViewport();
});
