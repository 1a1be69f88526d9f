import { expect, type Page, test } from '@sandbox/test';

test.use({ person: null });

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Where a finger finds the button. */
async function place(page: Page, name: string) {
  const box = await page.getByRole('button', { name, exact: true }).boundingBox();
  return { x: (box?.x ?? 0) + 20, y: (box?.y ?? 0) + 20 };
}

/** What the app has stored, as the next start will find it. */
const settings = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('CapacitorStorage.settings') ?? '{}'));

test('a new user accepts both documents and signs in, and never sees these pages again', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await expect(page.getByText('O novo app para facilitar todas as suas tarefas.')).toBeVisible();
  await tap(page, 'Começar');
  await expect(title(page, 'Termos de Uso')).toBeVisible();
  await tap(page, 'Aceitar');
  await expect(title(page, 'Política de Privacidade')).toBeVisible();
  await tap(page, 'Aceitar');

  const popup = page.waitForEvent('popup');
  await tap(page, 'Entrar com Murvanel');
  await (await popup).getByText('Marina Araújo').click();
  await expect(page.getByRole('button', { name: 'Entrar com Murvanel' })).toBeHidden();
  await expect.poll(() => page.context().pages().length, 'the popup closes itself').toBe(1);
  expect(sandbox.received('GET /v2/auth/login')).toHaveLength(1);
  expect(await settings(page)).toMatchObject({
    FIRST_TIME: false,
    USE_TERMS: true,
    PRIVACY_TERMS: true,
  });

  await open('/my-profile');
  await expect(page.getByText('Marina Araújo')).toBeVisible();
});

test('a user who rejects either of the two documents starts over at the welcome page', async ({
  page,
  open,
}) => {
  await open();
  await tap(page, 'Começar');
  await tap(page, 'Aceitar');
  await expect(title(page, 'Política de Privacidade')).toBeVisible();
  await tap(page, 'Rejeitar');
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  expect(await settings(page)).toEqual({
    FIRST_TIME: true,
    USE_TERMS: false,
    PRIVACY_TERMS: false,
  });

  await tap(page, 'Começar');
  await expect(title(page, 'Termos de Uso')).toBeVisible();
  await tap(page, 'Rejeitar');
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  expect(await settings(page)).toMatchObject({ FIRST_TIME: true, USE_TERMS: false });
});

test('a double tap accepts one document, not both', async ({ page, open }) => {
  await page.clock.install();
  await open();
  await tap(page, 'Começar');
  const { x, y } = await place(page, 'Aceitar');
  // However busy the machine is, both taps fall within a moment.
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.touchscreen.tap(x, y);
  await expect(title(page, 'Política de Privacidade')).toBeVisible();
  await page.touchscreen.tap(x, y);
  await page.clock.resume();
  await tap(page, 'Aceitar');
  await expect(page.getByRole('button', { name: 'Entrar com Murvanel' })).toBeVisible();
});
